import type {ReportedOrder} from '../analytics/serializers';
import type {CartItem, OrderWishes, Prices} from '../cart/types';
import type {Slot} from '../delivery/windows';
import type {DialogDescriptor} from '../dialog/types';
import type {Thunk} from '../types';

/** The response to the last payment request. Each gateway fills different fields. */
export interface OnlinePayment {
  /** The gateway's page. */
  url?: string;
  token?: string;
  approveUrl?: string;
  status?: string;
  htmlAnswer?: string;
  paymentUrl?: string;
  redirectData?: string;
  amount?: number;
  bin?: string;
}

/** The card that a guest typed for one payment. It is held in memory only. */
export interface GuestCardDetails {
  cardNumber: string;
  expiryDate: string;
  creditCardCode?: string;
}

/** What the device keeps of a payment until its outcome is known. */
export interface StoredPayment {
  /** `NEW_ORDER` or `TRANSFER` as long as there is no order. */
  readonly orderId: number;
  /** Of a `NEW_ORDER`: when the customer's last one before it was made, in milliseconds since the epoch. */
  readonly formerTime?: number;
  /** The payment counts as open until the cart of that time expires. */
  readonly startedAt: Date | string;
  /** The `externalId` of who pays. Somebody else may use the app before the outcome is known. */
  readonly customer?: string;
  /** The selected key, with the id of a saved card. */
  readonly method: string;
  readonly prices: Prices;
  /** For the purchase's events. That of a `NEW_ORDER` is known once it is found. */
  order?: ReportedOrder;
  /** The customer's points once the order is paid. */
  readonly pointsLeft: number;
  /** The money may be taken at any time. Until then the gateway's page is only being filled in. */
  isCharging: boolean;
  /** The order's lines have left the cart, so that the customer can order others meanwhile. */
  isReleased: boolean;
  /** The customer orders the same food again, although they may be charged for this, too. */
  isAccepted?: boolean;
  /** When the order is wanted. */
  readonly slot?: Slot | null;
  readonly wishes?: OrderWishes;
  /** What else was in the cart when they left it. */
  added?: CartItem[];
}

/**
 * The payment of one order. It keeps what was ordered and how, because the customer can use the app while a gateway
 * responds, and the selected method and the cart may have changed by the end.
 */
export interface PaymentAttempt extends StoredPayment {
  /** Whether somebody has signed in or out since, also while the app was closed. */
  readonly hasSessionChanged: () => boolean;
  /** The screen on which the flow last left the customer. */
  screenKey: string;
  /** The gateway's page is open and hasn't reported a result yet. */
  awaitsPage: boolean;
  /** The order may still show the refusal of an earlier card. */
  hasFailedBefore: boolean;
  /** The dialog that says that the outcome is open. */
  notice?: DialogDescriptor;
}

/** What a payment needs besides the order. It is read once, when the payment starts. */
export interface PaymentInput {
  /** The card's security code for PowerTranz, the payer's identity number for SINPE Móvil. */
  extra: string;
  card: GuestCardDetails | null;
}

/** How one method is paid. Only a method with a gateway page is confirmed. */
export interface PaymentHandler {
  startPayment: (attempt: PaymentAttempt, input: PaymentInput) => Thunk<unknown>;
  confirmPayment?: (attempt: PaymentAttempt, confirmData: unknown) => Thunk<unknown>;
}
