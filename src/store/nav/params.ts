import type {ReactNode} from 'react';

import type {Address, ScheduledDay, ScheduledWindow} from '@/utils/addresses';

import type {Company, DeepLinkParams, KnownCustomer, SavedAddress, User} from '../auth/types';
import type {CartItem} from '../cart/types';
import type {DispatchTab, Store} from '../delivery/types';
import type {Slot} from '../delivery/windows';
import type {StepSelection} from '../offer/types';
import type {OrderValues} from '../order/types';

import type {RouteName} from './routes';

interface MenuParams {
  queryParams?: DeepLinkParams | null;
}

interface TopTabParams {
  /** The tab shown before, from which the marker slides over. */
  prevIndex?: number;
}

interface CardParams {
  content: ReactNode;
  /** Props of the `ModalWrapper` around the content. */
  wrapperModalProps?: object;
}

interface CheckOrderParams {
  /** The buttons empty the cart or open the menu, instead of continuing to the checkout. */
  withAddItems?: boolean;
  /** The lines show their quantities as text. */
  withoutAmountButtons?: boolean;
}

interface EditAddressParams {
  /** The screen opens with this address instead of the one that orders go to. */
  address?: Address;
  /** The screen can be left without an address, after a warning. */
  showCloseButton?: boolean;
  /** Runs when the customer leaves without confirming. */
  onCloseButton?: () => void;
  /** Confirming leads to the checkout instead of the menu. */
  goToCart?: boolean;
  /** The tab to open with, instead of that of the method in force. */
  tab?: DispatchTab;
}

interface OfferParams {
  offerId: number;
  /** Counted from 0. */
  currentStep: number;
  title: string;
  /** The offer is the cart's line at `cartIndex`, whose choices are `groupProducts`. */
  isModify?: boolean;
  cartIndex?: number;
  groupProducts?: StepSelection[];
  /** Backing out without saving opens the cart review again. */
  backToReview?: boolean;
  /** Runs once the modified line is priced. */
  replaceOfferFromCartCallback?: () => void;
}

interface OrderBuilderParams extends OfferParams {
  /** A choice was removed in the monitor, which opens again once it is replaced. */
  isWasRemovedOnMonitor?: boolean;
  /** The screen's own handler for the header's back button. */
  handleCloseOffer?: () => void;
}

/** The pizza that a builder starts from. */
export interface PizzaItem {
  /** A line of the cart, or a pizza of the menu with its `id`. */
  menuable?: Pick<CartItem, 'name' | 'productMenuableId' | 'ingredients' | 'halves' | 'size' | 'crust'> & {id?: number};
  /** The line that the pizza replaces. */
  cartIndex?: number;
}

interface DeliveryTimeParams {
  selectedPaymentMethod?: {isOnline?: boolean};
  /** Without a slot for delivery as soon as possible. */
  onSubmit?: (slot?: Slot) => void;
}

interface DayAndWindow {
  selectedDeliveryDay: ScheduledDay;
  selectedDeliveryTime: ScheduledWindow;
}

type TypedForOrder = Partial<Pick<OrderValues, 'privacyPolicies' | 'freeGarlicSauces' | 'companyId'>>;

/** Any screen may set these on its own route, for the navigator to read. */
interface CommonParams {
  /** The content is scrolled under the header. */
  overflowHeader?: boolean;
  /** How far from the window's top a swipe may begin that closes the card. */
  gestureResponseDistance?: number;
}

/** What each screen is opened with. A route that isn't listed takes no parameters of its own. */
export interface RouteParams {
  ActiveOrders: TopTabParams;
  CheckOrder: CheckOrderParams;
  CompanyForm: {company?: Company};
  CodeVerification: {userData: {email: string}; goToOrders?: {goToCurrentOrder: boolean}};
  CardAddition: {shouldUpdatePaymentMethod?: boolean};
  DeliveryTime: DeliveryTimeParams;
  EditAddress: EditAddressParams;
  OnlinePayment: {orderId: number; htmlForm?: string; onlinePaymentRoute?: string; openedAt?: number};
  GuestInformation: TypedForOrder & {userData?: Partial<User>; isCompleteUserInfo?: boolean; isUpdate?: boolean};
  HandleAddress: {address?: SavedAddress};
  Home: MenuParams;
  Login: {isGuestUser?: boolean; hasSessionEnded?: boolean};
  MakeYourOfferStep: OfferParams;
  MakeYourPizza: {pizzaItem?: PizzaItem};
  Menu: MenuParams;
  Modal: CardParams;
  NestedModal: CardParams;
  OrderBuilder: OrderBuilderParams;
  PastOrders: TopTabParams;
  PasswordRecoverySuccess: {isUpdatePassword?: boolean};
  PizzaBase: {pizzaItem?: PizzaItem};
  PizzaLeftHalf: {cartIndex?: number};
  PizzaRightHalf: {cartIndex?: number};
  RecoverPassword: {email?: string};
  RecoverPasswordCodeVerification: {email: string; isUpdatePassword?: boolean};
  /** `reset` empties the form of the screen that waits for the code. */
  ScannerQrCode: {reset: () => void};
  ScheduleDeliveryTime: Partial<DayAndWindow> & {onSubmit?: (choice: DayAndWindow) => void};
  SignUp: {isGuestUser?: boolean; userData?: KnownCustomer | null};
  SocialLogin: {source: {uri: string}; provider?: string};
  StoreLocation: {storeInfo: Store; orderCoordinates?: Pick<Address, 'latitude' | 'longitude'>};
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams
  ? RouteParams[Name] & CommonParams
  : CommonParams;

/** The arguments after a route's name: its parameters may be left out only when all of them are optional. */
export type RouteArgs<Name extends RouteName, Rest extends unknown[] = []> =
  Record<string, never> extends ParamsOf<Name>
    ? [params?: ParamsOf<Name>, ...rest: Partial<Rest>]
    : [params: ParamsOf<Name>, ...rest: Partial<Rest>];
