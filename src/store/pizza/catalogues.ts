import {BUILD_COUNTRY, replaceTranslations} from '@/config/texts';
import {camelKeys, snakeKeys} from '@/utils/keys';

import {isForFormerMenu} from '../menu/selectors';
import type {ApiResponse, FetchingAction, PlainAction, Thunk} from '../types';

import {actions} from './actionTypes';
import * as pizzaService from './service';
import type {Ingredient, PizzaVariants, RawIngredient, RawPizzaVariants} from './types';
import {fetching, set} from './values';

const normalizePizzaVariants = (record: RawPizzaVariants): PizzaVariants => {
  const {sizes = {}, crusts = {}} = record.translations ?? {};
  const {normal = {}, premium = {}} = record.ingredient_prices ?? {};
  return {
    translations: camelKeys({sizes, crusts}),
    ingredientPrices: camelKeys({normal, premium}),
    sizesKeys: Object.keys(sizes),
    crustsKeys: Object.keys(crusts),
  };
};

/** Loads the sizes and crusts. From then on the back end's names for them are used. */
const getPizzaVariants = (): FetchingAction<undefined, RawPizzaVariants> =>
  fetching({
    type: actions.GET_PIZZA_VARIANTS,
    service: pizzaService.getPizzaVariants,
    successSelector: ({data}) => normalizePizzaVariants(data ?? {}),
    injections: {
      withPostSuccess: (dispatch, {data}) => {
        const names = Object.assign({}, ...Object.values(snakeKeys(data?.translations ?? {})));
        replaceTranslations(names, 'app', BUILD_COUNTRY);
        dispatch((_dispatch, _getState, {menu}) => dispatch(menu.renameVariants()));
      },
    },
  });

/** Loads the ingredients that the selected store has. */
const getIngredients = (): FetchingAction<number | undefined, RawIngredient[]> =>
  fetching({
    type: actions.GET_INGREDIENTS,
    service: pizzaService.getIngredients,
    isStale: (state, storeId, stateAtStart) => isForFormerMenu(state, {storeId}, stateAtStart),
    payload: ({delivery}) => delivery.selectedStore?.id,
    successSelector: ({data}) => camelKeys(data ?? []),
  });

/**
 * Loads what the menu hasn't yet, and resolves to the failure, if any. Without both catalogues a pizza has no sizes, and
 * a cart line would be opened without its extras.
 */
export const requireCatalogues = (): Thunk<Promise<ApiResponse | undefined>> => async (dispatch, getState) => {
  const {ingredients, pizzaVariants} = getState().pizza;
  const responses = await Promise.all([
    ingredients.length ? undefined : dispatch(getIngredients()),
    pizzaVariants.sizesKeys.length ? undefined : dispatch(getPizzaVariants()),
  ]);
  return responses.find(response => response && !response.ok);
};

const replaceIngredients = (ingredients: Ingredient[]): PlainAction => set(actions.CONFIRM_INGREDIENTS, ingredients);

export default {getPizzaVariants, getIngredients, replaceIngredients};
