import {TIP_CONFIG_BY_COUNTRY} from '@/config/country';

import {onModifyArrayElement} from '../pizza/handlers';
import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {CartValues} from './types';

const values: CartValues = {
  prices: {
    items: [],
    appliedPromos: [],
    currency: null,
    quantity: 0,
    pointsSpent: 0,
    subtotal: 0,
    discount: 0,
    total: 0,
  },
  slot: null,
  optimizedPrices: null,
  tip: TIP_CONFIG_BY_COUNTRY.initialTip,
  tipValue: TIP_CONFIG_BY_COUNTRY.initialTipValue,
  coupon: null,
  hasCouponToRead: false,
  suggestions: [],
  promotedProducts: [],
  cartRules: null,
  offerCompletions: null,
  loadingOrder: false,
  optimizedCart: null,
  suggestivePromo: [],
  updatedAt: null,
  pricedAt: null,
  electronicBillRequired: false,
  electronicBillInput: null,
  freeGarlicSauces: true,
};

const initialState = withRequests(values, [
  'slot',
  'hasCouponToRead',
  'loadingOrder',
  'updatedAt',
  'pricedAt',
  'electronicBillRequired',
  'freeGarlicSauces',
]);

export default createSliceReducer(initialState, actions, {
  handlers: {
    // What the customer puts in next is wanted at the same time. An order takes it along.
    [actions.CLEAR_VALUE]: ({slot}) => ({...initialState, slot}),
    [actions.CLEAR_COUPON_ERROR]: () => ({couponError: null}),
    [actions.GET_STORED_CART]: (_state, {payload}) => payload,
    [actions.ADD_PROMOTED_PRODUCT]: onModifyArrayElement(),
    [actions.CHANGE_PROMOTED_PRODUCT_VARIANT]: onModifyArrayElement(),
  },
  // Only the price response changes the lines.
  ignored: [
    actions.ADD_CART_ITEM,
    actions.REMOVE_CART_ITEM,
    actions.REMOVE_ALL_CART_ITEM,
    actions.REPLACE_CART_ITEM,
    actions.REPLACE_CART_ITEMS,
    actions.REMOVE_ITEMS_WITH_RULES,
  ],
});
