import {createSliceReducer, withRequests} from '../slice';

import {actions} from './actionTypes';
import type {DeliveryValues} from './types';

const values: DeliveryValues = {
  formerChoice: null,
  pointDeliveryStores: [],
  deliveryStore: null,
  selectedStore: null,
  selectedPointDelivery: {},
  deliveryType: '',
  address: {},
  stores: [],
  changeStoreLoading: false,
  scheduledDelivery: {},
  dispatchMethod: 'qz_delivery',
  typeDeliveryTime: {},
  futureOrderNotSetted: true,
  onlyFutureOrder: false,
  activeFutureOrderStore: {},
  currentCoordinates: {},
};

const initialState = withRequests(values, [
  'formerChoice',
  'selectedStore',
  'selectedPointDelivery',
  'deliveryType',
  'changeStoreLoading',
  'scheduledDelivery',
  'typeDeliveryTime',
  'futureOrderNotSetted',
  'onlyFutureOrder',
  'activeFutureOrderStore',
  'currentCoordinates',
]);

export default createSliceReducer(initialState, actions, {
  handlers: {
    // A change that was being prepared belongs to the choice that ends here.
    [actions.SET_FORMER_CHOICE]: (_state, {payload}) => ({formerChoice: payload, changeStoreLoading: false}),
    [actions.CLEAR_VALUE]: (_state, {target}) => ({[target]: initialState[target as keyof DeliveryValues]}),
  },
  ignored: [actions.GET_STORE_BY_ID],
});
