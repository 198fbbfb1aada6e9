import * as account from './account';
import * as cards from './cards';
import * as cart from './cart';
import * as messages from './messages';
import * as orders from './orders';
import * as stores from './stores';

/** Each entry is built on demand, from the current state. */
const catalogue = {...account, ...cards, ...cart, ...messages, ...orders, ...stores};

type Catalogue = typeof catalogue;

export const dialogNames = {
  LOADING: 'loading',
  LOADING_ORDER_CREATED: 'loadingOrderCreated',
  BUY_WITH_ONE_CLICK: 'buyWithOneClick',
  CREATING_ORDER: 'creatingOrder',
  CREATING_ORDER_ERROR: 'creatingOrderError',
  LOG_GUEST_USER: 'logGuestUser',
  LOG_GUEST_USER_WITH_CART: 'logGuestUserWithCart',
  GUEST_LOGIN_DIALOG: 'guestLoginDialog',
  LOSE_GUEST_ORDER: 'loseGuestOrder',
  ON_FAILURE: 'onFailure',
  SESSION_ENDED: 'sessionEnded',
  ONLINE_PAYMENT_ERROR: 'onlinePaymentError',
  ORDER_CREATED: 'orderCreated',
  FORNO_POINTS_GUEST: 'fornoPointGuest',
  LOYALTY_OLD_USERS: 'loyaltyOldUsers',
  SIMPLE_DIALOG: 'simpleDialog',
  STORE_CLOSED: 'notificationStoreClosed',
  FUTURE_ORDER: 'futureOrderEnabled',
  COUPON_STEPS: 'couponSteps',
  DYNAMIC_PRICES: 'dynamicPrices',
  TOKENIZE_CARD: 'tokenizeCard',
  UPDATE_APP: 'updateApp',
  ADD_CREDIT_CARD_INFO: 'addCreditCardInfo',
  DELETE_ITEM_WITH_RULES: 'deleteItemWithRules',
  SHARE_WITH_FRIENDS: 'shareWithFriends',
  TOP_ORDER_ITEMS_ADDED: 'topOrderItemsAdded',
  MISSING_ITEMS: 'missingItems',
  BLOCKED_ITEMS: 'blockedItems',
  MODIFY_PIZZA_V2: 'modifyPizzaV2',
  UPSELLING_MODAL: 'upsellingModal',
  PAYMENT_ERROR: 'paymentError',
  PAYMENT_CHECK: 'paymentCheck',
  ACTIVE_ORDER: 'activeOrder',
  DELETE_ACCOUNT: 'deleteAccount',
  OB_REMOVE_ITEM: 'obRemoveItem',
  DELETE_CARD: 'deleteCard',
  EXIT_WITHOUT_ENTERING_ADDRESS: 'exitWithoutEnteringAddress',
  REQUEST_CVC: 'requestCVC',
  REQUEST_GUEST_CARD_DETAILS: 'requestGuestCardDetails',
  REQUEST_IDENTIFICATION_CARD: 'requestIdentificationCard',
  REPEAT_ORDER: 'repeatOrder',
  REPLACE_CART: 'replaceCart',
} as const satisfies Record<string, keyof Catalogue>;

/**
 * Looks up an app-wide dialog: a descriptor, or a function that builds one from the caller's arguments. Returns
 * undefined for an unknown name.
 */
export const getDialog = <Name extends keyof Catalogue>(name: Name) =>
  catalogue[name]?.() as ReturnType<Catalogue[Name]>;
