import {combineReducers} from 'redux';

import analytics from './analytics/reducer';
import {actions as authActions} from './auth/actions';
import auth, {initialState as visitor} from './auth/reducer';
import cart from './cart/reducer';
import delivery from './delivery/reducer';
import dialog from './dialog/reducer';
import help from './help/reducer';
import loyalties from './loyalties/reducer';
import menu from './menu/reducer';
import nav from './nav/reducer';
import offer from './offer/reducer';
import order from './order/reducer';
import payment from './payment/reducer';
import pizza from './pizza/reducer';
import pushNotifications from './pushNotifications/reducer';
import settings from './settings/reducer';

const slices = combineReducers({
  auth,
  cart,
  delivery,
  dialog,
  loyalties,
  menu,
  nav,
  offer,
  order,
  pizza,
  pushNotifications,
  payment,
  help,
  settings,
  analytics,
});

export type RootState = ReturnType<typeof slices>;

interface AnyAction {
  type: string;
  payload?: unknown;
}

const endsSession = ({type, payload}: AnyAction) =>
  type === authActions.LOGOUT || (type === authActions.SET_REDIRECT_GUEST_USER && !payload);

/** When the session ends, every slice is reset except navigation, the settings, the cart and where orders go. */
const rootReducer = (state: RootState | undefined, action: AnyAction): RootState => {
  if (!state || !endsSession(action)) return slices(state, action);
  const {nav: place, settings: kept, cart: items, delivery: choice} = state;
  const {activeAddress} = state.auth;
  const left = {nav: place, settings: kept, cart: items, delivery: choice, auth: {...visitor, activeAddress}};
  return slices(left as RootState, action);
};

export default rootReducer;
