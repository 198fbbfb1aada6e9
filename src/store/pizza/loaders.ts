import {isMakeYourPizzaCategory, isPizza} from '@/utils/products';

import {usesOrderBuilder} from '../offer/mode';
import type {OfferProduct, StepSelection} from '../offer/types';
import type {ApiResponse, RootState, Thunk} from '../types';

import {actions} from './actionTypes';
import {requireCatalogues} from './catalogues';
import {
  type BuiltPizza,
  composeEmpty,
  composeHalves,
  composeWhole,
  type EditedPizza,
  getOfferLimits,
  type Half,
  normalizePizza,
  withHalf,
  withoutUnavailableHalves,
} from './compositions';
import {COMPOSITION_ID} from './constants';
import {getPizzaHalvesIds} from './fromCartItem';
import {getBaseCustomPizza, getCurrentStep, getProductOfferGroup} from './lookups';
import {getPizzaPrice, isSamePizza, reloadMenuIfRefused} from './pricing';
import {getPizza, getPizzaHalves} from './service';
import type {Composition} from './types';
import {changeComposition, fetching, setCompositionValues, update} from './values';
import {getVariantsWithDelta} from './variants';

/** Resolves once the composition is stored, or with the reason why it isn't. */
type Load = Thunk<Promise<ApiResponse>>;

interface LoadRequest<Data> {
  index?: number;
  service: (storeId?: number) => Promise<ApiResponse<Data>>;
  /** Gets the state as it is when the response arrives. */
  compose: (data: Data | null, state: RootState) => Composition;
  isStale?: (state: RootState, atStart: RootState) => boolean;
  onLoaded?: (composition: Composition) => void;
}

const NOT_SOLD = {ok: false, problem: 'CLIENT_ERROR'} as const;
const NOTHING_TO_LOAD = {ok: true, problem: null, status: 200, data: null} as const;

/** Loads one composition and leaves the others alone. Only the latest request for it counts. */
const load =
  <Data>({index = COMPOSITION_ID, service, compose, isStale, onLoaded}: LoadRequest<Data>): Load =>
  async dispatch => {
    const response = await dispatch(
      fetching({
        type: actions.GET_PIZZA_INGREDIENTS,
        service: async (storeId?: number): Promise<ApiResponse<Data>> => {
          const [response, failure] = await Promise.all([service(storeId), dispatch(requireCatalogues())]);
          if (!failure) return response;
          // A client error would mean that the pizza isn't sold.
          return {ok: false, problem: failure.problem === 'CLIENT_ERROR' ? 'UNKNOWN_ERROR' : failure.problem};
        },
        payload: ({delivery}) => delivery.selectedStore?.id,
        latest: String(index),
        isStale: (state, storeId, atStart) => {
          const shown = state.pizza.compositions[index];
          const isReplaced = shown && !isSamePizza(shown, atStart.pizza.compositions[index]);
          return Boolean(isReplaced || storeId !== state.delivery.selectedStore?.id || isStale?.(state, atStart));
        },
        successSelector: ({data}, state) => ({...state.pizza.compositions, [index]: compose(data ?? null, state)}),
        injections: {
          withPostSuccess: (_dispatch, _response, {pizza}) => {
            const composition = pizza.compositions[index];
            if (composition) onLoaded?.(composition);
          },
        },
      }),
    );
    dispatch(reloadMenuIfRefused(response));
    return response;
  };

/** Fails like a request, so that the screen has a way out and an earlier load doesn't take its place. */
const refuse = (index?: number): Load =>
  load({
    index,
    service: async () => NOT_SOLD,
    compose: () => {
      throw new Error('The pizza is not sold.');
    },
  });

/** Loads the pizza being built outside an offer. */
const loadOwnPizza =
  <Data>({onLoaded, ...request}: LoadRequest<Data>): Load =>
  dispatch =>
    dispatch(
      load({
        ...request,
        onLoaded: composition => {
          dispatch(update(actions.OPEN_PIZZA));
          onLoaded?.(composition);
        },
      }),
    );

interface MenuPizzaOptions {
  /** Loads the pizza that customers compose, whatever the id. */
  isCustom?: boolean;
  /** The cart line being edited. */
  line?: BuiltPizza;
  onLoaded?: () => void;
}

/**
 * Loads a pizza of the menu. It isn't priced: dispatch `getPizzaPrice` in `onLoaded` for that. The menu knows all but the
 * recipe of a new one, so its size and crust can be chosen meanwhile.
 */
const setCurrentPizzaValues =
  (menuableId: number | undefined, {isCustom, line, onLoaded}: MenuPizzaOptions = {}): Load =>
  (dispatch, getState) => {
    const entry = getState().menu.menuList.find(item =>
      isCustom
        ? isMakeYourPizzaCategory(item.menuable.category)
        : item.menuableId === menuableId && isPizza(item.menuableType),
    );
    if (!entry) return dispatch(refuse());

    const product = {id: entry.menuableId, ...entry.menuable};
    const pizza = {product, variants: getVariantsWithDelta(entry.variants), built: line};
    const isKnown = !line && !isCustom && getState().pizza.pizzaVariants.sizesKeys.length > 0;
    if (isKnown) dispatch(setCompositionValues(composeWhole(getState(), {ingredients: []}, pizza)));
    return dispatch(
      loadOwnPizza({
        service: storeId => getPizza({id: product.id, storeId}),
        compose: (data, state) => {
          const whole = composeWhole(state, normalizePizza(data), pizza);
          const {size, crust} = (isKnown && state.pizza.compositions[COMPOSITION_ID]) || whole;
          return {...whole, size, crust};
        },
        onLoaded: () => onLoaded?.(),
      }),
    );
  };

const byDelta = (one: OfferProduct, other: OfferProduct) => (one.delta ?? 0) - (other.delta ?? 0);

/**
 * Loads a pizza of an offer's step under the id of its group. `id` is a variant's with the order builder, otherwise a
 * product's. The choice of a cart line, `fromLine`, also becomes the step's choice.
 */
const setCurrentOfferStepPizzaValues =
  (step: number, id?: number, fromLine?: StepSelection | null): Load =>
  (dispatch, getState, {offer}) => {
    const {currentOffer} = getState().offer;
    const group = currentOffer.groups?.[step];
    if (!group) return Promise.resolve(NOT_SOLD);

    const products = [...group.productOfferGroups].sort(byDelta);
    const entry = getProductOfferGroup(products, {
      id,
      selectedItem: fromLine,
      showOrderBuilder: usesOrderBuilder(getState()),
    });
    if (!entry) return dispatch(refuse(group.id));

    // The entry's own size and crust are the preset, so that the pizza opens as it was chosen.
    const {productId, ...product} = entry.menuable;
    const variants = products.filter(({menuable}) => menuable.productId === productId);
    return dispatch(
      load({
        index: group.id,
        service: storeId => getPizza({id: productId, storeId}),
        isStale: state => state.offer.currentOffer !== currentOffer,
        compose: (data, state) =>
          composeWhole(state, normalizePizza(data), {
            product: {...product, id: productId},
            variants,
            built: fromLine ?? getCurrentStep(step, state.offer.selectedOfferItems, id),
            limits: getOfferLimits(state, currentOffer),
          }),
        onLoaded: () => fromLine && dispatch(offer.addCurrentStepPizza(step, group.id)),
      }),
    );
  };

/** Starts a pizza from nothing, whole or by halves. */
const setDefaultCustomPizzaValues =
  (isHalfAndHalf = false): Load =>
  (dispatch, getState) => {
    const {variants} = getBaseCustomPizza(isHalfAndHalf, getState().menu.menuList);
    if (!getVariantsWithDelta(variants).length) return dispatch(refuse());

    return dispatch(
      loadOwnPizza({
        service: async () => NOTHING_TO_LOAD,
        compose: (_data, state) => composeEmpty(state, isHalfAndHalf),
        onLoaded: () => dispatch(getPizzaPrice()),
      }),
    );
  };

const loadForSteps =
  ({id, halves}: EditedPizza, built?: BuiltPizza): Load =>
  (dispatch, getState) => {
    const {pizza, variants} = getBaseCustomPizza(Boolean(halves), getState().menu.menuList, id);
    if (!pizza.menuable) return dispatch(refuse());

    const whole = {product: {id: pizza.menuableId, ...pizza.menuable}, variants: getVariantsWithDelta(variants), built};
    return dispatch(
      loadOwnPizza({
        service: storeId => getPizza({id: whole.product.id, storeId}),
        compose: (data, state) => ({...composeWhole(state, normalizePizza(data), whole), currentStep: 0}),
        onLoaded: () => dispatch(getPizzaPrice()),
      }),
    );
  };

/** Loads a pizza as the menu has it, for the builders that go step by step. */
const setDefaultEditPizzaValues = (pizza: EditedPizza): Load => loadForSteps(pizza);

/** Loads the pizza of a cart line, for the builders that go step by step. */
const setCartPizzaValues =
  (line: EditedPizza): Load =>
  (dispatch, getState) => {
    const {halves} = line;
    if (!halves) return dispatch(loadForSteps(line, line));

    const {left, right} = getPizzaHalvesIds({halves}, getState().menu.menuList);
    if (!left.id || !right.id) return dispatch(refuse());
    return dispatch(
      loadOwnPizza({
        service: storeId => getPizzaHalves({left, right, storeId}),
        compose: (data, state) => ({...composeHalves(state, data, line), leftHalfId: left.id, rightHalfId: right.id}),
        onLoaded: () => dispatch(getPizzaPrice()),
      }),
    );
  };

/** Puts the pizza with that id on one half. */
const setHalfVariantValues =
  (id: number, side: Half, index = COMPOSITION_ID): Load =>
  (dispatch, getState) => {
    const atPress = getState().pizza.compositions[index];
    if (!atPress) return dispatch(refuse(index));
    return dispatch(
      load({
        index,
        service: storeId => getPizza({id, storeId}),
        isStale: ({pizza}) => !pizza.compositions[index],
        compose: (data, {pizza}) =>
          withHalf(pizza.compositions[index] ?? atPress, side, id, normalizePizza(data).ingredients),
        onLoaded: () => dispatch(getPizzaPrice(index)),
      }),
    );
  };

/** Empties each half whose pizza doesn't come in the chosen size and crust. */
const emptyUnavailableHalves = (): Thunk => (dispatch, getState) => {
  const {menu, pizza} = getState();
  const composition = pizza.compositions[COMPOSITION_ID];
  if (!composition) return;

  const emptied = withoutUnavailableHalves(composition, menu.menuList);
  if (emptied === composition) return;

  dispatch(changeComposition(actions.CHANGE_INGREDIENTS, COMPOSITION_ID, emptied));
  void dispatch(getPizzaPrice());
};

export default {
  setCurrentPizzaValues,
  setCurrentOfferStepPizzaValues,
  setDefaultCustomPizzaValues,
  setDefaultEditPizzaValues,
  setCartPizzaValues,
  setHalfVariantValues,
  emptyUnavailableHalves,
};
