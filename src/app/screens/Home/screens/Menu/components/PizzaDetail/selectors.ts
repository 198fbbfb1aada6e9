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
