import {CustomCheckboxList} from '@/app/v3/components/CustomCheckboxList';
import {isPortugal} from '@/config/country';
import {strings as appStrings} from '@/config/texts/app';
import {ingredientCategories} from '@/store/pizza/constants';
import {hasMaxIngredients} from '@/store/pizza/counting';
import type {IngredientEdit} from '@/store/pizza/edits';
import {
  filterAvailableItems,
  hasDefaultIngredient,
  hasSingleDefaults,
  isInvalidCategory,
  isSectionDisabled,
} from '@/store/pizza/formRules';
import {findById} from '@/store/pizza/ingredients';
import {findSoldOut} from '@/store/pizza/missingIngredients';
import type {CountedComposition, Ingredient, PizzaSection} from '@/store/pizza/types';

import {strings} from '../CustomPizza/texts';

import {asCategoryList} from './categoryList';
import type {PizzaDetailProps} from './types';

const {BASE_SAUCE, NOT_INGREDIENT} = ingredientCategories;

const tagTexts = {required: strings.REQUIRED, optional: strings.OPTIONAL, '': () => ''};

const CategoryList = asCategoryList(CustomCheckboxList<Ingredient>);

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
  const soldOut = findSoldOut(composition.defaultIngredients);
  const inStock = section.items.filter(({id}) => !findById(soldOut, id));
  const items = filterAvailableItems(inStock, isPizzaByHalves, availableIngredients);
  if (!items.length) return null;

  const disabled = isSectionDisabled(section, {composition, specialtyCategory: selectedPizzaCategory, isOffer});
  const hasTitle = !disabled || (category !== BASE_SAUCE && hasDefaultIngredient(section.items));
  const holdsIngredients = category !== NOT_INGREDIENT;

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
      // In Spanish, the line that announces the limit speaks of meats.
      limitFreeExtras={isPortugal || category === ingredientCategories.MEAT ? section.limitFreeExtras : 0}
      multiOption={multiOption}
      onEdit={onChange}
      reachedMaxIngredients={holdsIngredients && hasMaxIngredients(composition, side)}
      selected={composition.ingredients?.[category]}
      singleDefaults={hasSingleDefaults(composition.category, isPizzaByHalves)}
      tag={tagTexts[section.tag]()}
      title={hasTitle ? section.title : undefined}
      useSeparator={!section.hasTag}
    />
  );
};
