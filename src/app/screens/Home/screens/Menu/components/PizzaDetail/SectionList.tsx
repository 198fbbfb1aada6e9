import {memo} from 'react';
import {shallowEqual} from 'react-redux';

import {CustomCheckboxList, type Props as ListProps} from '@/app/v3/components/CustomCheckboxList';
import {strings as appStrings} from '@/config/texts/app';
import {ingredientCategories} from '@/store/pizza/constants';
import type {IngredientEdit} from '@/store/pizza/edits';
import {
  filterAvailableItems,
  hasDefaultIngredient,
  isBaseCheeseDisabled,
  isBaseSauceDisabled,
  isInvalidCategory,
} from '@/store/pizza/formRules';
import type {CountedComposition, Ingredient, PizzaSection} from '@/store/pizza/types';
import {isMakeYourPizzaCategory} from '@/utils/products';

import {strings} from '../CustomPizza/texts';

import type {PizzaDetailProps} from './types';

const {BASE_SAUCE, NOT_INGREDIENT} = ingredientCategories;

const tagTexts = {required: strings.REQUIRED, optional: strings.OPTIONAL, '': () => ''};

interface CategoryListProps extends Omit<ListProps<Ingredient>, 'onChange'> {
  category: string;
  onChange: (edit: IngredientEdit) => void;
}

// Every change rebuilds the items of all sections, though it rarely alters more than one.
const hasSameContent = (
  {items, defaultValue, ...rest}: CategoryListProps,
  {items: nextItems, defaultValue: nextDefault, ...nextRest}: CategoryListProps,
) =>
  shallowEqual(rest, nextRest) &&
  shallowEqual(defaultValue, nextDefault) &&
  items.length === nextItems.length &&
  items.every((item, index) => shallowEqual(item, nextItems[index]));

const CategoryList = memo(function CategoryList({onChange, ...list}: CategoryListProps) {
  const {enabledTooltipSide: side, category} = list;
  return (
    <CustomCheckboxList
      {...list}
      onChange={(_priceFlag, selection, _category, changed) =>
        onChange({
          side,
          category,
          selection: [...selection],
          touched: typeof changed === 'object' ? changed : undefined,
        })
      }
    />
  );
}, hasSameContent);

interface Props extends Pick<PizzaDetailProps, 'side' | 'isPizzaByHalves' | 'availableIngredients'> {
  section: PizzaSection;
  composition: CountedComposition;
  /** Of the pizza chosen for this half. */
  selectedPizzaCategory?: string;
  isOffer: boolean;
  isBaseChosen: boolean;
  onChange: (edit: IngredientEdit) => void;
}

/** The choices of one category: a sauce, the cheese, the meats and so on. */
export const SectionList = ({
  section,
  composition,
  selectedPizzaCategory,
  side,
  isOffer,
  isPizzaByHalves,
  availableIngredients,
  isBaseChosen,
  onChange,
}: Props) => {
  const {category, defaultValue, multiOption} = section;
  const items = filterAvailableItems(section.items, isPizzaByHalves, availableIngredients);
  if (!items.length) return null;

  const disabled =
    (isOffer && !section.categoryEnabled) ||
    isBaseSauceDisabled(category, composition.category, selectedPizzaCategory) ||
    isBaseCheeseDisabled(category, composition.unpermittedModifyCheese);
  const hasTitle = !disabled || (category !== BASE_SAUCE && hasDefaultIngredient(section.items));
  const holdsIngredients = category !== NOT_INGREDIENT;
  const {totalSelectedIngredients, maxIngredients = Infinity} = composition;

  return (
    <CategoryList
      category={category}
      defaultValue={defaultValue}
      disableByBaseSelection={!isBaseChosen}
      disabled={disabled}
      enabledTooltip={multiOption && holdsIngredients}
      enabledTooltipSide={side}
      error={appStrings.CHOOSE_AN_OPTION()}
      invalid={isInvalidCategory(category, composition.ingredients, defaultValue)}
      items={items}
      limitFreeExtras={section.limitFreeExtras}
      multiOption={multiOption}
      onChange={onChange}
      reachedMaxIngredients={holdsIngredients && totalSelectedIngredients >= maxIngredients}
      selected={composition.ingredients?.[category]}
      // An order can't double the recipe of a half, or of a pizza that the customer composes.
      singleDefaults={isPizzaByHalves || isMakeYourPizzaCategory(composition.category)}
      tag={tagTexts[section.tag]()}
      title={hasTitle ? section.title : undefined}
      useSeparator={!section.hasTag}
    />
  );
};
