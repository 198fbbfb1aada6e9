export const dialogTypes = {
  LOADING: 'loading',
  ORDER_CREATED: 'orderCreated',
  CREATING_ORDER: 'creatingOrder',
  CREATING_ORDER_ERROR: 'creatingOrderError',
  MISSING_ITEMS: 'missingItems',
  NO_ITEMS_TO_ADD: 'noItemsLeft',
  ONLINE_PAYMENT_ERROR: 'onlinePaymentError',
  FORNO_POINTS_GUEST: 'fornoPointGuest',
  LOYALTY_OLD_USERS: 'loyaltyOldUsers',
  SIMPLE_DIALOG: 'simpleDialog',
  BUSINESS_HOURS: 'businessHours',
  ADD_CREDIT_CARD_INFO: 'addCreditCardInfo',
  DYNAMIC_PRICES: 'dynamicPrices',
  SHARE_WITH_FRIENDS: 'shareWithFriends',
  BLOCKED_ITEMS: 'blockedItems',
  UPSELLING_MODAL: 'upsellingModal',
  PAYMENT_ERROR: 'paymentError',
  DELETE_CARD_DIALOG: 'deleteCardDialog',
  REQUEST_CVC: 'requestCVC',
  ADD_IDENTIFICATION_CARD: 'addIdentificationCard',
  BUY_WITH_ONE_CLICK: 'buyWithOneClick',
  REPEAT_ORDER: 'repeatOrder',
  MODIFY_PIZZA_V2: 'modifyPizzaV2',
} as const;

export type DialogType = (typeof dialogTypes)[keyof typeof dialogTypes];

/** A queued dialog: the component that renders it, its content and its callbacks. */
export interface DialogDescriptor<Content = Record<string, unknown>> {
  dialogType: DialogType;
  dialogContent?: Content;
  /** Called when the customer closes the dialog, with the duration of the closing animation in milliseconds. */
  onCloseDialog?: (delay?: number) => void;
  /** Called once the dialog has left the queue, whether it was closed or replaced. */
  onRemoved?: () => void;
}
