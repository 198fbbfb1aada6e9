import {createSelector} from 'reselect';

import {getItemPrice} from '@/app/components/CustomCheckboxList/selection';
import {
  compositionSelector,
  ingredientsSelector,
  pizzaOptionsSelector,
  pizzaVariantsSelector,
} from '@/store/pizza/builderSelectors';
import {ingredientCategories} from '@/store/pizza/constants';
import {hasSingleDefaults} from '@/store/pizza/formRules';
import {findById} from '@/store/pizza/ingredients';
import {findSoldOut} from '@/store/pizza/missingIngredients';
import type {PizzaSection, PizzaSide, SectionItem} from '@/store/pizza/types';
import type {RootState} from '@/store/types';

import {isInRecipeOfHalf} from './edits';
import type {Topping, ToppingSection} from './types';

const WHOLE = {};
const LEFT = {side: 'left'} as const;
const RIGHT = {side: 'right'} as const;

const getComposition = (state: RootState) => compositionSelector(state, WHOLE);

/** What the store has run out of stays in the selection until the pizza is ordered without it. */
const soldOutSelector = createSelector([(state: RootState) => getComposition(state).defaultIngredients], recipes =>
  findSoldOut(recipes).filter(({id}, index, missing) => findById(missing, id) === missing[index]),
);

/** The sauce, its amount and the cheese. Only what is charged keeps its price. */
const optionsSelector = createSelector(
  [(state: RootState) => pizzaOptionsSelector(state, WHOLE), soldOutSelector],
  (sections, soldOut): PizzaSection[] =>
    sections.map(section => ({
      ...section,
      items: section.items
        .filter(({id}) => !findById(soldOut, id))
        .map(item => ({...item, delta: getItemPrice(item, false)})),
    })),
);

/** One tile per topping for the whole pizza. A selected one's price is the sum of its portions on each side. */
const toppingsSelector = createSelector(
  [
    getComposition,
    soldOutSelector,
    (state: RootState) => ingredientsSelector(state, WHOLE),
    (state: RootState) => ingredientsSelector(state, LEFT),
    (state: RootState) => ingredientsSelector(state, RIGHT),
  ],
  (composition, soldOut, all, left, right): ToppingSection[] =>
    all.map(({category, title, items}, index) => {
      const itemsOn = (side: PizzaSide) => ({all, left, right})[side][index]?.items;

      const getPrice = (item: SectionItem) => {
        const entries = composition.ingredients?.[category]?.filter(({id}) => id === item.id);
        if (!entries?.length) return getItemPrice(item, false);
        return entries.reduce(
          (sum, {side = 'all', quantity}) =>
            sum + (getItemPrice(findById(itemsOn(side), item.id) ?? item, quantity === 2) ?? 0),
          0,
        );
      };

      const toTopping = (item: SectionItem): Topping => ({
        ...item,
        price: getPrice(item) || undefined,
        isSingleOnly:
          category === ingredientCategories.NOT_INGREDIENT ||
          isInRecipeOfHalf(composition.defaultIngredients, item.id) ||
          (item.isDefaultIngredient && hasSingleDefaults(composition.category)),
      });

      return {category, title, items: items.filter(({id}) => !findById(soldOut, id)).map(toTopping)};
    }),
);

export const sheetPizzaSelector = (state: RootState) => ({
  composition: getComposition(state),
  pizzaVariants: pizzaVariantsSelector(state, WHOLE),
  pizzaOptions: optionsSelector(state),
  ingredients: toppingsSelector(state),
  soldOut: soldOutSelector(state),
});

export type SheetPizza = ReturnType<typeof sheetPizzaSelector>;
