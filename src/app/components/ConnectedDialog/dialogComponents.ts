import {accessibleNames} from '@/app/components/accessibleNames';
import {dialogTypes, type DialogType} from '@/store/dialog/types';

import {DEFAULT_TIMING} from './components/BottomSheet';
import {LoadingDialog} from './components/LoadingDialog';
import {OrderCreatedDialog} from './components/OrderCreatedDialog';
import {SimpleDialog} from './components/SimpleDialog';
import {lazyDialog} from './lazyDialog';
import {CreatingOrderErrorDialog, OrderCreatingDialog} from './orderDialogs';
import type {DialogComponent} from './types';

interface Entry {
  component?: DialogComponent;
  /** Given for a dialog that the host shows in its bottom sheet. The others bring their own modal. */
  dialogProps?: {
    /** Milliseconds that the dialog stays in the queue while it slides away. */
    delayCloseModal: number;
    accessibilityLabel: string;
  };
}

// These few must show at once. Any other goes in as `{component: lazyDialog(() => import('./components/X'))}`.
const entries: Record<DialogType, Entry> = {
  [dialogTypes.LOADING]: {component: LoadingDialog},
  [dialogTypes.SIMPLE_DIALOG]: {component: SimpleDialog},
  [dialogTypes.ORDER_CREATED]: {component: OrderCreatedDialog},
  [dialogTypes.ADD_CREDIT_CARD_INFO]: {component: lazyDialog(() => import('./components/AddCreditCardInfo'))},
  [dialogTypes.DELETE_CARD_DIALOG]: {component: lazyDialog(() => import('./components/DeleteCardDialog'))},
  [dialogTypes.CREATING_ORDER_ERROR]: {component: CreatingOrderErrorDialog},
  [dialogTypes.CREATING_ORDER]: {component: OrderCreatingDialog},
  [dialogTypes.BUY_WITH_ONE_CLICK]: {component: lazyDialog(() => import('./components/BuyWithOneClickDialog'))},
  [dialogTypes.BUSINESS_HOURS]: {component: lazyDialog(() => import('./components/BusinessHours'))},
  [dialogTypes.SHARE_WITH_FRIENDS]: {component: lazyDialog(() => import('./components/ShareWithFriendsDialog'))},
  [dialogTypes.FORNO_POINTS_GUEST]: {component: lazyDialog(() => import('./components/FornoPointsGuest'))},
  [dialogTypes.LOYALTY_OLD_USERS]: {component: lazyDialog(() => import('./components/LoyaltyOldUsersDialog'))},
  [dialogTypes.ONLINE_PAYMENT_ERROR]: {},
  [dialogTypes.PAYMENT_ERROR]: {component: lazyDialog(() => import('./components/PaymentErrorDialog'))},
  [dialogTypes.MISSING_ITEMS]: {component: lazyDialog(() => import('./components/MissingItems/MissingItemsDialog'))},
  [dialogTypes.NO_ITEMS_TO_ADD]: {component: lazyDialog(() => import('./components/MissingItems/NoItemsToAddDialog'))},
  [dialogTypes.REPEAT_ORDER]: {component: lazyDialog(() => import('./components/RepeatOrderDialog'))},
  [dialogTypes.DYNAMIC_PRICES]: {component: lazyDialog(() => import('./components/DynamicPricesDialog'))},
  [dialogTypes.UPSELLING_MODAL]: {component: lazyDialog(() => import('./components/UpsellingModal'))},
  [dialogTypes.BLOCKED_ITEMS]: {component: lazyDialog(() => import('./components/BlockedItemsDialog'))},
  [dialogTypes.REQUEST_CVC]: {component: lazyDialog(() => import('./components/CvcPromptDialog'))},
  [dialogTypes.ADD_IDENTIFICATION_CARD]: {component: lazyDialog(() => import('./components/IdentificationCardDialog'))},
  [dialogTypes.MODIFY_PIZZA_V2]: {
    component: lazyDialog(() => import('./v2/components/ModifyPizza')),
    dialogProps: {delayCloseModal: DEFAULT_TIMING, accessibilityLabel: accessibleNames.pizzaBuilder},
  },
};

/** The component that renders each type of dialog. */
export const dialogComponents = (type: DialogType): Entry => entries[type];
