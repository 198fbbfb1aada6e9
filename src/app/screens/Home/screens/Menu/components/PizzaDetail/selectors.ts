import {
  type BuilderProps,
  compositionSelector,
  ingredientsSelector,
  pizzaOptionsSelector,
  pizzaVariantsSelector,
  selectedSpecialitySelector,
  selectedVariantSelector,
} from '@/store/pizza/builderSelectors';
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

/** Within an offer, the price is the whole offer's with this pizza in it. */
export const priceSelector = ({offer, pizza}: RootState, isOffer: boolean) =>
  isOffer
    ? {
        price: offer.currentProductPrice,
        isPricing: offer.currentProductPriceLoading,
        priceError: offer.currentProductPriceError,
      }
    : {price: pizza.price, isPricing: pizza.priceLoading, priceError: pizza.priceError};
