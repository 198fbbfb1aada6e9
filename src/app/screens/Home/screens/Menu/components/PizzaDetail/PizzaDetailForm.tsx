import {memo, useRef} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {getIngredientName} from '@/app/screens/Home/components/CartItem/details';
import {useFlag} from '@/app/useFlag';
import {ingredientCategories} from '@/store/pizza/constants';
import type {IngredientEdit} from '@/store/pizza/edits';
import {isHalfPizza} from '@/store/pizza/ingredients';
import {getAnswerChanges} from '@/store/pizza/missingIngredients';
import type {PizzaOption, PizzaSection} from '@/store/pizza/types';
import {shouldShowCheckoutSauces} from '@/store/settings/flags';

import {HalfSpecialtySelector} from '../HalfSpecialtySelector';
import {HalvesStepBar} from '../HalvesStepBar';

import {BaseLists} from './BaseLists';
import {CustomPizzaHeader} from './CustomPizzaHeader';
import {IngredientCountText} from './IngredientCountText';
import {IngredientsArea} from './IngredientsArea';
import {PizzaDetailHeader} from './PizzaDetailHeader';
import {SectionList} from './SectionList';
import {TITLE_BAR_HEIGHT, TitleBar, useTitleBar} from './TitleBar';
import type {ShownPizza} from './selectors';
import type {PizzaDetailProps} from './types';

type Settings = Pick<
  PizzaDetailProps,
  | 'side'
  | 'isPizzaByHalves'
  | 'hideIngredients'
  | 'withSpecialtySelector'
  | 'showSizePriceInsteadDelta'
  | 'availableIngredients'
>;

interface Props extends Settings {
  pizza: ShownPizza;
  isOffer: boolean;
  isCustomPizza: boolean;
  /** The recipe has loaded. What it belongs to is below the fold. */
  isReady: boolean;
  customizable?: boolean;
  /** The ingredient lists are open. */
  withIngredients: boolean;
  isBaseChosen: boolean;
  /** The pizza, or this step of a half-and-half, can be confirmed. */
  isComplete: boolean;
  onChangeSelectedSize: (size: PizzaOption[]) => void;
  onChangeSelectedCrust: (crust: PizzaOption[]) => void;
  onChangeSelectedIngredients: (edit: IngredientEdit) => void;
  onWithIngredients: () => void;
  setStepsHalves: (step: number) => void;
}

/** How the pizza is cut or baked, and the like. */
const isPreference = ({category}: PizzaSection) => category === ingredientCategories.NOT_INGREDIENT;

/** Everything above the price bar. It knows no price, so an arriving one doesn't re-render it. */
export const PizzaDetailForm = memo(function PizzaDetailForm(props: Props) {
  const {pizza, side, isOffer, isCustomPizza, isPizzaByHalves, withIngredients, customizable = true} = props;
  const {composition, ingredients, pizzaOptions, pizzaVariants} = pizza;
  const showsPreferences = !useFlag(shouldShowCheckoutSauces);
  const reducedMotion = useReducedMotion();
  const scrollView = useRef<ScrollView>(null);
  const titleBar = useTitleBar();

  // The lists show neither what is missing nor its free replacement, which would look like an extra to pay for.
  const answers = getAnswerChanges(composition, side ?? 'all');

  const scrollBelowTitle = (y: number) =>
    scrollView.current?.scrollTo({y: y - TITLE_BAR_HEIGHT, animated: !reducedMotion});

  const renderSection = (section: PizzaSection) => (
    <SectionList
      availableIngredients={props.availableIngredients}
      composition={composition}
      isBaseChosen={props.isBaseChosen}
      isOffer={isOffer}
      isPizzaByHalves={isPizzaByHalves}
      key={section.category}
      onChange={props.onChangeSelectedIngredients}
      section={section}
      selectedPizzaCategory={pizza.selectedPizzaCategory}
      side={side}
    />
  );

  return (
    <>
      {isCustomPizza ? (
        <CustomPizzaHeader
          countIngredients={composition.totalSelectedIngredients}
          isPizzaByHalves={isPizzaByHalves}
          maxIngredients={composition.maxIngredients}
          minIngredients={composition.minIngredients}
          pictures={composition.pictures}
        />
      ) : (
        <TitleBar opacity={titleBar.opacity} title={composition.name} />
      )}
      {isPizzaByHalves && (
        <HalvesStepBar
          currentStep={composition.currentStep}
          currentStepCompleted={props.isComplete}
          onPress={props.setStepsHalves}
        />
      )}
      <ScrollView
        bounces={false}
        onScroll={titleBar.onScroll}
        overScrollMode="never"
        ref={scrollView}
        scrollEventThrottle={16}
      >
        {!isCustomPizza && (
          <PizzaDetailHeader
            description={composition.description}
            foodType={composition.foodType?.[0]}
            fullDescription={composition.fullDescription}
            nutritionalInfo={pizza.selectedVariant?.menuable?.nutritionalInfo}
            pictures={composition.pictures}
            title={composition.name}
          />
        )}
        {!(isPizzaByHalves && withIngredients) && (
          <>
            <BaseLists
              crust={composition.crust}
              enabledVariants={composition.enabledVariants}
              onChangeCrust={props.onChangeSelectedCrust}
              onChangeSize={props.onChangeSelectedSize}
              pizzaVariants={pizzaVariants}
              showSizePriceInsteadDelta={props.showSizePriceInsteadDelta}
              size={composition.size}
            />
            {props.isReady && showsPreferences && ingredients.filter(isPreference).map(renderSection)}
          </>
        )}
        {props.withSpecialtySelector && isHalfPizza(side) && <HalfSpecialtySelector side={side} />}
        {props.isReady && !props.hideIngredients && (
          <IngredientsArea
            customizable={customizable}
            isOpen={withIngredients}
            onOpen={props.onWithIngredients}
            onOpened={scrollBelowTitle}
          >
            {!isCustomPizza && (
              <View style={styles.instruction}>
                <IngredientCountText />
              </View>
            )}
            {answers.length > 0 && (
              <Text center warning900 xxsBody style={styles.answers}>
                {answers.map(getIngredientName).join('')}
              </Text>
            )}
            {pizzaOptions.map(renderSection)}
            {withIngredients && ingredients.filter(section => !isPreference(section)).map(renderSection)}
          </IngredientsArea>
        )}
      </ScrollView>
    </>
  );
});

const styles = StyleSheet.create({
  instruction: {flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 8},
  answers: {paddingHorizontal: 16, paddingVertical: 8},
});
