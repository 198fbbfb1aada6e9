import {createSelector} from 'reselect';

import type {RootState} from '../types';

import {COMPOSITION_ID, ingredientCategories} from './constants';
import {getSelectedIngredientsQuantity} from './counting';
import {getCurrentDelta} from './deltas';
import {isHalfPizza} from './ingredients';
import {getBasePizzaById} from './lookups';
import {buildIngredientsObject, buildPizzaOptionsObject} from './sections';
import type {CountedComposition, PizzaSide} from './types';
import {getAvailableVariantsFromComposition, getPizzaVariantsWithDelta, getSelectedVariant} from './variants';

export interface BuilderProps {
  compositionId?: number;
  side?: PizzaSide;
  showSizePriceInsteadDelta?: boolean;
}

const getComposition = ({pizza}: RootState, {compositionId = COMPOSITION_ID}: BuilderProps) =>
  pizza.compositions[compositionId];
const getSide = (_state: RootState, {side}: BuilderProps) => side;
const getPizzaVariants = ({pizza}: RootState) => pizza.pizzaVariants;
const getCatalogue = ({pizza}: RootState) => pizza.ingredients;
// The last offer stays in the store after its screen has closed.
const getOffer = ({offer}: RootState, {compositionId = COMPOSITION_ID}: BuilderProps) =>
  compositionId === COMPOSITION_ID ? undefined : offer.currentOffer;

/** A composition with the counts and the ingredient prices of one side. Until it has loaded, only the counts. */
export const compositionSelector = createSelector(
  [getComposition, getSide, getPizzaVariants],
  (composition, side, {ingredientPrices}): CountedComposition => {
    const counts = getSelectedIngredientsQuantity(composition?.ingredients, {
      recipe: composition?.defaultIngredients,
      excludedCategories: [ingredientCategories.PREMIUM],
      side,
    });
    const size = composition?.size?.[0];
    if (!size) return {...composition, ...counts, side};
    return {
      ...composition,
      ...counts,
      side,
      delta: size.option ? getCurrentDelta(ingredientPrices, size.option, side) : {},
    };
  },
);

export const pizzaOptionsSelector = createSelector(
  [getCatalogue, compositionSelector, getOffer],
  (catalogue, composition, offer) => buildPizzaOptionsObject({catalogue, composition, offer}),
);

export const ingredientsSelector = createSelector(
  [getCatalogue, compositionSelector, getOffer],
  (catalogue, composition, offer) => buildIngredientsObject({catalogue, composition, offer}),
);

/** The sizes and crusts to choose from. They stay the same lists while only ingredients change. */
export const pizzaVariantsSelector = createSelector(
  [
    (state: RootState, props: BuilderProps) => getComposition(state, props)?.enabledVariants,
    (state: RootState, props: BuilderProps) => getComposition(state, props)?.variants,
    (state: RootState, props: BuilderProps) => getComposition(state, props)?.size,
    (_state: RootState, props: BuilderProps) => props.showSizePriceInsteadDelta,
    getPizzaVariants,
  ],
  (enabledVariants, variants, selectedSizes, showPriceInsteadDelta, {sizesKeys, crustsKeys}) =>
    getPizzaVariantsWithDelta({
      ...getAvailableVariantsFromComposition({enabledVariants}),
      variants,
      selectedSizes,
      showPriceInsteadDelta,
      sizesKeys,
      crustsKeys,
    }),
);

/** The category of the pizza chosen for a half. */
export const selectedSpecialitySelector = (state: RootState, props: BuilderProps): string | undefined => {
  if (!isHalfPizza(props.side)) return undefined;
  const halfId = getComposition(state, props)?.[`${props.side}HalfId`];
  return getBasePizzaById(state.menu.menuList, halfId)?.menuable.category;
};

export const selectedVariantSelector = (state: RootState, props: BuilderProps) => {
  const {variants = [], size, crust} = getComposition(state, props) ?? {};
  return getSelectedVariant(variants, size?.[0]?.option, crust?.[0]?.option);
};

/** Within an offer, the price is the whole offer's with this pizza in it. */
export const priceSelector = ({offer, pizza}: RootState, isOffer: boolean) =>
  isOffer
    ? {
        price: offer.currentProductPrice,
        isPricing: offer.currentProductPriceLoading,
        priceError: offer.currentProductPriceError,
      }
    : {price: pizza.price, isPricing: pizza.priceLoading, priceError: pizza.priceError};
