import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {CustomText} from '@/app/components/CustomText';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {SoldOutNotes} from '@/app/v2/components/CustomPizza/SoldOutNotes';
import {defaultValues} from '@/store/pizza/constants';
import {findMissing} from '@/store/pizza/missingIngredients';
import type {Ingredient, PizzaSection} from '@/store/pizza/types';

import {strings} from '../../components/CustomPizza/texts';
import type {BaseListsProps} from '../../components/PizzaDetail/BaseLists';
import {asCategoryList} from '../../components/PizzaDetail/categoryList';
import {shownPizzaSelector} from '../../components/PizzaDetail/selectors';
import {usePizzaEdits} from '../../components/PizzaDetail/usePizzaEdits';

import {SpecialtySelector} from './SpecialtySelector';
import {getSectionList} from './rules';
import type {PizzaProps} from './types';

const {MIN_INGREDIENTS, MAX_INGREDIENTS} = defaultValues;

const CountLine = ({min = MIN_INGREDIENTS, max = MAX_INGREDIENTS}: {min?: number; max?: number}) => (
  <CustomText center style={styles.line}>
    {strings.YOU_CAN_CHOOSE()}
    <CustomText greenNoLink> {min} </CustomText>
    {strings.AND()}
    <CustomText greenNoLink> {max} </CustomText>
    {strings.INGREDIENTS()}
  </CustomText>
);

const CategoryList = asCategoryList(CustomCheckboxList<Ingredient>);

const VariantLists = memo(function VariantLists({
  size,
  crust,
  enabledVariants = {},
  pizzaVariants,
  paused,
  onChangeSize,
  onChangeCrust,
}: BaseListsProps & {paused: boolean}) {
  return (
    <>
      <CustomCheckboxList
        {...pizzaVariants.sizes}
        enabledItems={Object.keys(enabledVariants)}
        onChange={(_priceFlag, selection) => onChangeSize([...selection])}
        paused={paused}
        selected={size}
      />
      <CustomCheckboxList
        {...pizzaVariants.crusts}
        enabledItems={size?.[0] && enabledVariants[size[0].option]}
        onChange={(_priceFlag, selection) => onChangeCrust([...selection])}
        paused={paused}
        selected={crust}
      />
    </>
  );
});

/** The choices for a pizza or one of its halves. */
export const PizzaLists = (props: PizzaProps & {paused: boolean}) => {
  const {compositionId, currentStep, offerId, side, paused} = props;
  const edits = usePizzaEdits({compositionId, currentStep, offerId});
  const {composition, pizzaOptions, ingredients, pizzaVariants, selectedPizzaCategory} = useSelectorWhileOpen(state =>
    shownPizzaSelector(state, {compositionId, side}),
  );
  const missing = findMissing(composition).filter(entry => entry.side === (side ?? 'all'));

  const renderSection = (section: PizzaSection) => {
    const {category, multiOption} = section;
    const list = getSectionList(section, {...props, composition, specialtyCategory: selectedPizzaCategory});
    return (
      list && (
        <CategoryList
          {...list}
          category={category}
          enabledTooltip={multiOption}
          enabledTooltipSide={side}
          key={category}
          multiOption={multiOption}
          onEdit={edits.onChangeSelectedIngredients}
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
      <SoldOutNotes ingredients={missing} />
      {props.withVariants && (
        <VariantLists
          crust={composition.crust}
          enabledVariants={composition.enabledVariants}
          onChangeCrust={edits.onChangeSelectedCrust}
          onChangeSize={edits.onChangeSelectedSize}
          paused={paused}
          pizzaVariants={pizzaVariants}
          size={composition.size}
        />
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

const styles = StyleSheet.create({line: {marginBottom: 12}});
