import type {Address} from '@/utils/addresses';
import type {SnakeKeys} from '@/utils/keys';

import type {GuestInformation} from '../auth/types';
import type {CartItem, CartValues, Prices} from '../cart/types';
import type {DeliveryValues, DispatchMethod, StoreChoice} from '../delivery/types';
import type {DialogDescriptor} from '../dialog/types';
import type {mapGifcardItems} from '../loyalties/giftCards';
import type {Picture} from '../menu/types';

import type {OrderTerms} from './payload';

/** A line of an order. */
export interface OrderItem extends Omit<CartItem, 'upsellingVariantUndo'> {
  pictures?: Picture[];
}

/** An order as the back end keeps it, with its lines in one list and the tip in its total. */
export interface Order {
  id: number;
  dispatchMethod: DispatchMethod;
  status: string;
  paymentStatus?: string;
  /** Why the gateway refused the card. */
  externalError?: string | null;
  createdAt: string;
  totalPrice: number;
  items: OrderItem[];
  paymentMethod?: string;
  paymentMethodName?: string;
  userId?: string;
  userName?: string;
  userPhone?: string;
  userEmail?: string;
  userAddress?: string;
  apartmentDetails?: string;
  tip?: number | null;
  storeId?: number;
  storeName?: string;
  totalPriceCurrency?: string;
  subtotalPrice?: number;
  pointsSpent?: number;
  pointsGained?: number;
  lastRetry?: string;
  coupon?: {code: string; kind?: string; value?: number; discount?: string} | null;
  giftCard?: Prices['giftCard'];
  dispatchNote?: string;
  platform?: string;
  delivery?: number;
  taxes?: Prices['appliedTaxes'] | null;
  forLater?: boolean;
  requestedTime?: string | null;
  hotspotId?: number | null;
  trackingInfo?: {queueSize?: number; latitude?: number; longitude?: number} | null;
  externalDeliveryOrder?: {type: string} | null;
}

export interface GroupedOrder extends Order {
  /** Its lines, with those of the same product merged. */
  orderItems: OrderItem[];
}

/** What the checkout adds to the cart for an order. */
export interface OrderValues extends Partial<GuestInformation> {
  /** What the payment is asked for last. It goes to one order, and is asked again for the next. */
  creditCardCode?: string;
  identificationNumber?: string;
  /** The customer's details, when they order without being a member. */
  guestUser?: GuestInformation;
  freeGarlicSauces?: boolean;
  /** The phone typed at the checkout. */
  userPhone?: string | null;
  isBuyWithOneClick?: boolean;
}

/** One confirmation on its way to an order. There is at most one, and `cart.loadingOrder` is set while it lasts. */
export interface OrderAttempt {
  /** "asking" waits for the answer to a dialog, and "waiting" is the grace period. */
  phase: 'checking' | 'asking' | 'waiting' | 'creating' | 'paying';
  /** What the customer saw when they confirmed. Nothing else is ordered. */
  terms: OrderTerms;
  /** When they last pressed a button for it, in milliseconds since the epoch. */
  confirmedAt: number;
  /** The dialog that shows it to the customer. */
  dialog?: DialogDescriptor;
  /** The screen that the customer waits on. Leaving it gives the attempt up. */
  screenKey?: string;
  /** The customer's last order before this one; null without any, and undefined if that isn't known. */
  formerOrder?: Promise<RawOrder | null | undefined>;
  /** Ends the grace period. */
  send?: () => void;
  /** The cart of an order that the kitchen makes as soon as it is created. */
  ordered?: Pick<CartValues, 'prices' | 'slot'>;
  hasSessionChanged: () => boolean;
}

/** Everything that a new order is made of. */
export interface OrderPayload extends Pick<
  OrderValues,
  'companyId' | 'acceptPoll' | 'privacyPolicies' | 'freeGarlicSauces'
> {
  user: {name?: string | null; email?: string | null; phone?: string | null};
  deliveryData: StoreChoice & Pick<DeliveryValues, 'selectedPointDelivery'> & {requestedTime: string | null};
  address: Address;
  items: CartItem[];
  offerItems: CartItem[];
  giftCardItems: ReturnType<typeof mapGifcardItems>;
  /** A coupon's or a gift card's code. */
  coupon: string | null;
  paymentMethod?: 'cash' | 'card' | 'online';
  tip: number | false;
  nif: string | null;
}

/** The orders loaded so far, and the page that comes next. */
export interface PastOrders {
  orders: Order[];
  nextPage: number | null;
}

type RawItems = SnakeKeys<OrderItem>[] | null;

/** The back end keeps products, offers and gift cards apart. */
export type RawOrder = SnakeKeys<Omit<Order, 'items'>> & {
  items?: RawItems;
  offer_items?: RawItems;
  gift_card_items?: RawItems;
};

export interface RawOrdersPage {
  page?: RawOrder[] | null;
  next_page?: number | null;
}
