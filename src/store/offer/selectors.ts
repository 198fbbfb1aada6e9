import {createSelector} from 'reselect';

import {strings} from '@/config/texts/home';
import {reduceVariantsByKey} from '@/utils/lists';
import {isPizza, productTypes, requiresSauce} from '@/utils/products';

import {isSameProduct} from '../cart/helpers';
import {storeChoiceSelector} from '../delivery/selectors';
import type {Product} from '../menu/types';
import {getCurrentDelta, getIngredientsDelta} from '../pizza/deltas';
import {isReplacement} from '../pizza/ingredients';
import type {RootState} from '../types';

import {PRODUCT_ID, STEP} from './constants';
import {getSauces, getStepProduct, type Sauce, stepToIndex} from './helpers';
import {
  getDescription,
  getProductDelta,
  getProductName,
  getProductNameOB,
  getSauceText,
  getStepName,
  isAlcoholicDrink,
  isSelectedProduct,
  sortStepVariants,
} from './stepProducts';
import type {LoadedOffer, OfferGroup, OfferProduct, Promotion, Selections, Side, StepSelection} from './types';

export interface Step {
  /** The id of its first product, or its own when it has none. */
  id: number;
  name?: string;
  category?: string;
  /** It is the step on screen. */
  isSelected: boolean;
  /** It can be opened. */
  isActive: boolean;
  isComplete: boolean;
  isStep: true;
  optionalStep?: boolean;
}

/** One variant of a product that a step offers. */
export interface StepVariant extends Omit<Product, 'id'>, Omit<OfferProduct, 'delta'> {
  name: string;
  /** The name without the variant. */
  productCardName: string;
  /** The surcharge as the customer reads it; empty when there is none. */
  delta: string;
  deltaNumber: number;
  isSelected: boolean;
  isActive: true;
  isComplete: boolean;
  isStep: false;
  productRequiresSauce: boolean;
  side?: Side;
  /** On a pizza: the only ingredients that may be added, if the back end lists any. */
  ingredients?: {id: number}[];
}

/** A row of a step: the chosen variant of a product, or else its cheapest. */
export interface StepProduct extends StepVariant {
  /** Set when there are at least two: the product's variants, or the sauces if it comes with one. */
  variants?: (StepVariant | Sauce)[];
}

/** A step's selection in the offer's summary. */
export interface MonitorRow extends StepSelection {
  /** What it costs on top of the offer. */
  price: number;
  /** -1 if the offer has no such step. */
  step: number;
}

interface StepProps {
  currentStep: number;
}

const NO_GROUPS: OfferGroup[] = [];
const NO_SELECTIONS: Selections = {};

const getGroups = ({offer}: RootState) => offer.currentOffer.groups ?? NO_GROUPS;
const getSelections = ({offer}: RootState) => offer.selectedOfferItems;
const getMenuList = ({menu}: RootState) => menu.menuList;
const getPizzaVariants = ({pizza}: RootState) => pizza.pizzaVariants;
const getCurrentStep = (_state: RootState, {currentStep}: StepProps) => currentStep;

export const currentStepSelectedProduct = (state: RootState, {currentStep}: StepProps): Partial<StepSelection> =>
  getStepProduct(getSelections(state), currentStep);

export const stepsSelector = createSelector(
  [getGroups, getSelections, getCurrentStep],
  (groups, selections, current) => {
    // A step opens once the one before it is filled, or could be opened and may be left empty.
    const isReached = (index: number): boolean =>
      index === 0 ||
      STEP + (index - 1) in selections ||
      (Boolean(groups[index - 1]?.optionalStep) && isReached(index - 1));

    const steps = groups.map(({id, name, optionalStep, productOfferGroups: [first]}, index): Step => {
      const category = first?.menuable.category;
      const isComplete = getStepProduct(selections, index).offerGroupId === (first?.offerGroupId ?? id);
      return {
        id: first?.id ?? id,
        name: getStepName(category, name),
        category,
        isSelected: index === current,
        isActive: isComplete || isReached(index),
        isComplete,
        isStep: true,
        optionalStep,
      };
    });
    const activeStep: Partial<Step> = steps[current] ?? {};
    return {steps, activeStep, stepsCompleted: steps.every(step => step.isComplete || step.optionalStep)};
  },
);

/** Gives what a selection costs on top of the offer: its product's delta and, on a pizza, its extra ingredients. */
const surchargeSelector = createSelector(
  [({offer}: RootState) => offer.currentOffer, ({pizza}: RootState) => pizza.ingredients, getPizzaVariants],
  ({freeExtras, limitFreeExtrasByCategory: limits}, catalogue, {ingredientPrices}) =>
    (product: OfferProduct, {ingredients}: Partial<StepSelection>): number => {
      const delta = product.delta ?? 0;
      if (!isPizza(product.menuableType)) return delta;
      const added = ingredients?.filter(change => change.action !== 'remove' && !isReplacement(change));
      const prices = getCurrentDelta(ingredientPrices, product.menuable.size ?? '');
      return delta + (getIngredientsDelta({freeExtras, limits, product, added, catalogue, prices}) ?? 0);
    },
);

const sortedProductsSelector = createSelector(
  [(state: RootState, {currentStep}: StepProps) => getGroups(state)[currentStep], getPizzaVariants],
  (group, {sizesKeys, crustsKeys}) => sortStepVariants([...(group?.productOfferGroups ?? [])], sizesKeys, crustsKeys),
);

const saucesSelector = createSelector([getMenuList], getSauces);

const toVariant = (product: OfferProduct, isSelected: boolean, chosenSide?: Side): StepVariant => {
  const productRequiresSauce = requiresSauce(product.menuable);
  const side = isSelected && productRequiresSauce ? chosenSide : undefined;
  const name = getProductName(product);
  return {
    ...product.menuable,
    ...product,
    name: side?.name ? `${name} - ${getSauceText(strings.SAUCE(), side.name)}` : name,
    productCardName: getProductNameOB(product),
    delta: getProductDelta(product),
    deltaNumber: product.delta ?? 0,
    isSelected,
    isActive: true,
    isComplete: isSelected,
    isStep: false,
    productRequiresSauce,
    ...(side && {side}),
  };
};

export const stepProductsSelector = createSelector(
  [sortedProductsSelector, currentStepSelectedProduct, surchargeSelector, saucesSelector, getMenuList],
  (products, selection, getSurcharge, sauces, menuList): StepProduct[] => {
    const matched = products.find(
      product => product.offerGroupId === selection.offerGroupId && isSameProduct(product, selection),
    );
    const variants = products.map(product => toVariant(product, isSelectedProduct(matched, product), selection.side));
    // No sauce is marked as selected, so none takes the place of its product.
    const rows = reduceVariantsByKey(variants, PRODUCT_ID, sauces) as StepProduct[];
    return rows.map(row =>
      matched && row.isSelected && isPizza(matched.menuableType)
        ? {...row, delta: getProductDelta({delta: getSurcharge(matched, selection)})}
        : {...row, isAlcohol: isAlcoholicDrink(menuList, row)},
    );
  },
);

export const offerMonitorSelector = createSelector(
  [getSelections, getGroups, getMenuList, surchargeSelector],
  (selections, groups, menuList, getSurcharge): MonitorRow[] =>
    Object.entries(selections)
      .sort(([one], [other]) => stepToIndex(one) - stepToIndex(other))
      .map(([, selection]) => {
        const isChosen = (item: Pick<OfferProduct, 'menuableId' | 'menuableType'>) => isSameProduct(item, selection);
        const pizza = menuList.find(
          entry => entry.menuableType === productTypes.PIZZA && entry.variants?.some(isChosen),
        );
        const step = groups.findIndex(({id}) => id === selection.offerGroupId);
        const product = groups[step]?.productOfferGroups.find(isChosen);
        return {
          ...selection,
          foodType: pizza?.menuable.foodType,
          price: product ? getSurcharge(product, selection) : 0,
          name: product?.menuable.name,
          id: product?.id,
          description: getDescription(product),
          step,
        };
      }),
);

/** What the store last sold by this method under the offer's id. After a failure, the offer may be gone. */
export const knownOfferSelector = (state: RootState, offerId: number): LoadedOffer | undefined => {
  const {storeId, dispatchMethod} = storeChoiceSelector(state);
  const known = state.offer.knownOffers?.[offerId];
  const isSameChoice = known?.storeId === storeId && known?.dispatchMethod === dispatchMethod;
  return isSameChoice && !state.offer.currentOfferError ? known : undefined;
};

/** The state in which the known offer is open and nothing is chosen yet, to show its steps while it loads again. */
export const withKnownOffer = (state: RootState, currentOffer: LoadedOffer): RootState => ({
  ...state,
  offer: {
    ...state.offer,
    currentOffer,
    selectedOfferItems: NO_SELECTIONS,
    price: 0,
    priceError: null,
    priceLoading: true,
  },
});

/** The chosen variant of a promotion. */
export const selectComboVariants = ({offer}: RootState, {item}: {item: {id: number}}): Promotion | undefined => {
  const promotion = offer.promotions.find(({id}) => id === item.id);
  return promotion?.variants?.find(({id}) => id === promotion.selectedPromotionVariantId);
};
