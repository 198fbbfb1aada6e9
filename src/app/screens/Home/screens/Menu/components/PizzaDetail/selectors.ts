import {
  type BuilderProps,
  compositionSelector,
  ingredientsSelector,
  pizzaOptionsSelector,
  pizzaVariantsSelector,
  selectedSpecialitySelector,
  selectedVariantSelector,
} from '@/store/pizza/builderSelectors';
import {findDisabledIngredient} from '@/store/pizza/formRules';
import {getBasePizzaById} from '@/store/pizza/lookups';
import type {PizzaSide} from '@/store/pizza/types';
import type {RootState} from '@/store/types';

export const shownPizzaSelector = (state: RootState, props: BuilderProps) => ({
  composition: compositionSelector(state, props),
  pizzaOptions: pizzaOptionsSelector(state, props),
  ingredients: ingredientsSelector(state, props),
  pizzaVariants: pizzaVariantsSelector(state, props),
  selectedVariant: selectedVariantSelector(state, props),
  selectedPizzaCategory: selectedSpecialitySelector(state, props),
});

export type ShownPizza = ReturnType<typeof shownPizzaSelector>;

/** What the store has run out of, and for which pizza. A half-and-half asks for both halves, at the last one. */
export const missingIngredientSelector = (state: RootState, props: BuilderProps) => {
  const composition = compositionSelector(state, props);
  const findOn = (side: PizzaSide) => findDisabledIngredient(composition.defaultIngredients?.[side]);
  const half = props.side === 'right' && (['left', 'right'] as const).find(findOn);
  if (!half) return {disabledIngredient: findOn('all'), pizzaName: composition.name};

  const pizza = getBasePizzaById(state.menu.menuList, composition[`${half}HalfId`]);
  return {disabledIngredient: findOn(half), pizzaName: pizza?.menuable.name};
};

/** Within an offer, the price is the whole offer's with this pizza in it. */
export const priceSelector = ({offer, pizza}: RootState, isOffer: boolean) =>
  isOffer
    ? {
        price: offer.currentProductPrice,
        isPricing: offer.currentProductPriceLoading,
        hasPriceError: !!offer.currentProductPriceError,
      }
    : {price: pizza.price, isPricing: pizza.priceLoading, hasPriceError: !!pizza.priceError};
