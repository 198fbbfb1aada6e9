import {StyleSheet} from 'react-native';

import {CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {CustomText} from '@/app/components/CustomText';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {defaultValues} from '@/store/pizza/constants';
import type {Ingredient, PizzaSection} from '@/store/pizza/types';

import {strings} from '../CustomPizza/texts';
import {shownPizzaSelector} from '../PizzaDetail/selectors';
import {usePizzaEdits} from '../PizzaDetail/usePizzaEdits';

import {SpecialtySelector} from './SpecialtySelector';
import {getSectionList} from './rules';
import type {PizzaProps} from './types';

const {MIN_INGREDIENTS, MAX_INGREDIENTS} = defaultValues;

const CountLine = ({min = MIN_INGREDIENTS, max = MAX_INGREDIENTS}: {min?: number; max?: number}) => (
  <CustomText center style={styles.countLine}>
    {strings.YOU_CAN_CHOOSE()}
    <CustomText greenNoLink> {min} </CustomText>
    {strings.AND()}
    <CustomText greenNoLink> {max} </CustomText>
    {strings.INGREDIENTS()}
  </CustomText>
);

/** The choices for a pizza or one of its halves. */
export const PizzaLists = (props: PizzaProps & {paused: boolean}) => {
  const {compositionId, currentStep, offerId, side, paused} = props;
  const edits = usePizzaEdits({compositionId, currentStep, offerId});
  const {composition, pizzaOptions, ingredients, pizzaVariants, selectedPizzaCategory} = useSelectorWhileOpen(state =>
    shownPizzaSelector(state, {compositionId, side}),
  );
  const {size, crust, enabledVariants = {}} = composition;

  const renderSection = (section: PizzaSection) => {
    const {category, multiOption} = section;
    const list = getSectionList(section, {...props, composition, specialtyCategory: selectedPizzaCategory});
    return (
      list && (
        <CustomCheckboxList<Ingredient>
          {...list}
          category={category}
          enabledTooltip={multiOption}
          enabledTooltipSide={side}
          key={category}
          multiOption={multiOption}
          onChange={(_priceFlag, selection, _category, changed) =>
            edits.onChangeSelectedIngredients({
              side,
              category,
              selection: [...selection],
              touched: typeof changed === 'object' ? changed : undefined,
            })
          }
          paused={paused}
          selected={composition.ingredients?.[category]}
        />
      )
    );
  };

  return (
    <>
      {props.withSpecialtySelector && (
        <SpecialtySelector
          compositionId={compositionId}
          currentStep={currentStep}
          isOffer={Boolean(offerId)}
          side={side}
          variants={props.stepItems}
        />
      )}
      {props.withVariants && (
        <>
          <CustomCheckboxList
            {...pizzaVariants.sizes}
            enabledItems={Object.keys(enabledVariants)}
            onChange={(_priceFlag, selection) => edits.onChangeSelectedSize([...selection])}
            paused={paused}
            selected={size}
          />
          <CustomCheckboxList
            {...pizzaVariants.crusts}
            enabledItems={size?.[0] && enabledVariants[size[0].option]}
            onChange={(_priceFlag, selection) => edits.onChangeSelectedCrust([...selection])}
            paused={paused}
            selected={crust}
          />
        </>
      )}
      {props.withIngredients && (
        <>
          {pizzaOptions.map(renderSection)}
          <CountLine max={composition.maxIngredients} min={composition.minIngredients} />
          {ingredients.map(renderSection)}
        </>
      )}
    </>
  );
};

const styles = StyleSheet.create({countLine: {marginBottom: 12}});
