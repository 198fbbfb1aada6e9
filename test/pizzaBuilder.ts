import type {CartItem} from '@/store/cart/types';
import type {PizzaEditOptions} from '@/store/pizza/edits';
import {findUnanswered, toReplacement} from '@/store/pizza/missingIngredients';
import type {Ingredient, PizzaSide} from '@/store/pizza/types';

import {until} from './until';
import type {Shop} from './withCart';

const SINGLE_CHOICE = ['base_sauce', 'extra_sauce', 'base_cheese'];

/** Does to a composition what the builder's screens do. */
export const builderOf = ({dispatch, getState, creators: {pizza}}: Shop, index = 0, options: PizzaEditOptions = {}) => {
  const composition = () => getState().pizza.compositions[index]!;
  const find = (id: number) => getState().pizza.ingredients.find(ingredient => ingredient.id === id)!;
  const toOption = (option: string) => [{id: 0, name: option, option}];

  /** A quantity of 0 takes the ingredient off that side. */
  const put = (id: number, quantity = 1, side: PizzaSide = 'all') => {
    const touched = {...find(id), side, quantity};
    const {category = ''} = touched;
    const isDisplaced = (other: Ingredient) =>
      other.side === side && (other.id === id || SINGLE_CHOICE.includes(category));
    const kept = (composition().ingredients[category] ?? []).filter(other => !isDisplaced(other));
    const selection = quantity ? [...kept, touched] : kept;
    dispatch(pizza.changeIngredients(options, index, {side, category, selection, touched}));
  };

  return {
    composition,
    find,
    put,
    selection: () => Object.values(composition().ingredients).flat(),
    setSize: (size: string) => dispatch(pizza.changeSize(options, index, toOption(size))),
    setCrust: (crust: string) => dispatch(pizza.changeCrust(options, index, toOption(crust))),
    /** Answers the questions about missing ingredients. Those without a replacement are left out. */
    answerMissing: (replace: (missing: Ingredient) => number | undefined) => {
      const answers = findUnanswered(composition()).map(missing => {
        const id = replace(missing);
        return {id: missing.id, side: missing.side ?? 'all', replacement: id ? toReplacement(find(id)) : undefined};
      });
      dispatch(pizza.setOptionalIngredients(answers, index));
    },
    openLine: (line: CartItem) =>
      dispatch(
        line.halves
          ? pizza.setCartPizzaValues({...line, id: line.productMenuableId})
          : pizza.setCurrentPizzaValues(line.productMenuableId, {isCustom: line.category === 'byop', line}),
      ),
    /** The price once the last request has ended. */
    price: async () => {
      await until(() => !getState().pizza.priceLoading);
      return getState().pizza.price;
    },
  };
};
