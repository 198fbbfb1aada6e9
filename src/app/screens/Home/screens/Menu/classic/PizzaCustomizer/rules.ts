import {hasValidIngredients} from '@/store/pizza/counting';
import {
  getDefaultSauce,
  hasDefaultIngredient,
  hasSingleDefaults,
  isSectionDisabled,
  shouldDisableIngredients,
  shouldDisableShotIngredients,
} from '@/store/pizza/formRules';
import {findById, isHalfPizza} from '@/store/pizza/ingredients';
import {findSoldOut} from '@/store/pizza/missingIngredients';
import type {Composition, PizzaSection} from '@/store/pizza/types';
import {isMakeYourPizzaCategory, requiresSauce} from '@/utils/products';

import type {PizzaProps, ProductStepProps} from './types';

type Choices = PizzaProps &
  Pick<ProductStepProps, 'offerStepItems' | 'selectedOfferStepItem' | 'selectedOfferStepSide'>;

/** Whether everything that the step asks for has been chosen. */
export const isStepComplete = (composition: Partial<Composition> | undefined, choices: Choices): boolean => {
  const {offerStepItems, selectedOfferStepItem: product, selectedOfferStepSide: sauce, side} = choices;
  if (offerStepItems) return Boolean(product && (sauce || !requiresSauce(product)));

  const {crust, ingredients, minIngredients: min, maxIngredients: max} = composition ?? {};
  return Boolean(crust?.length) && (!choices.withIngredients || hasValidIngredients(ingredients, {min, max, side}));
};

interface SectionContext extends Pick<PizzaProps, 'side' | 'offerId' | 'customizable'> {
  composition: Partial<Composition>;
  /** Of the pizza chosen for this half. */
  specialtyCategory?: string;
}

/** How a section's list is shown, or nothing for one that has no place on this side. */
export const getSectionList = (section: PizzaSection, context: SectionContext) => {
  const {category, multiOption} = section;
  const {composition, specialtyCategory, side, offerId, customizable = true} = context;
  const soldOut = findSoldOut(composition.defaultIngredients);
  const items = section.items.filter(({id}) => !findById(soldOut, id));
  const hasSide = Boolean(side);
  if (shouldDisableShotIngredients(section, hasSide) || shouldDisableIngredients(items, hasSide)) return undefined;

  // A make-your-own pizza can't be ordered without toppings, so the offer only limits their number.
  const isCustomizable = customizable || isMakeYourPizzaCategory(composition.category);
  const disabled =
    !isCustomizable || isSectionDisabled(section, {composition, specialtyCategory, isOffer: Boolean(offerId)});

  // A disabled list still takes presses on its defaults, and the preselected sauce is one even beside a recipe's own.
  const chosen = composition.ingredients?.[category]?.filter(entry => !side || entry.side === side);
  const isLocked = disabled && !multiOption;
  return {
    items: isLocked ? items.map(item => ({...item, isDefaultIngredient: Boolean(findById(chosen, item.id))})) : items,
    disabled,
    singleDefaults: hasSingleDefaults(composition.category, isHalfPizza(side)),
    defaultValue: getDefaultSauce(category, items) ?? section.defaultValue,
    title: disabled && !hasDefaultIngredient(items) ? undefined : section.title,
  };
};
