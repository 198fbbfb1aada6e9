import type {ComponentType} from 'react';

import {AddAddressHeaderButton, CloseHeaderButton, LogoutCloseHeaderButton} from '@/app/components/HeaderButtons';
import {t} from '@/config/texts';
import type {Params} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

export interface ScreenOptions {
  /** "transparent" floats over the screen without a background; "plain" has no title and no line under it. */
  header?: 'none' | 'standard' | 'plain' | 'transparent';
  /** The header sits lower on the newer iPhones. */
  offset?: boolean;
  /** By default the screen's own name in the customer's language. */
  title?: (params: Params) => string;
  /** A handler from the route's parameters that replaces going back. */
  onBack?: (params: Params) => (() => void) | undefined;
  right?: ComponentType;
  hasRight?: (params: Params) => boolean;
  /** Whether a swipe goes back. */
  gesture?: boolean;
  /** The screen rises from the bottom over the one beneath, which shows wherever it leaves itself transparent. */
  rising?: boolean;
  /** The screen ends above the keyboard and the system's own buttons, because a web page knows of neither. */
  isWebPage?: boolean;
}

const stringOr = (value: unknown, otherwise: string) => (typeof value === 'string' && value ? value : otherwise);

const floating: ScreenOptions = {header: 'transparent', gesture: false, rising: true};
const plain: ScreenOptions = {header: 'plain', offset: true};
const modal: ScreenOptions = {header: 'none', rising: true};
const tab: ScreenOptions = {offset: true, gesture: false};
const halves: ScreenOptions = {offset: true, title: () => t('app:pizzaByHalves')};

export const screensNavOptions: Partial<Record<RouteName, ScreenOptions>> = {
  InitialLoading: {header: 'none'},
  Login: {...floating, right: CloseHeaderButton},
  PasswordlessLogin: floating,
  UserNotFound: floating,
  SignUp: {header: 'none'},
  EnterAddress: {...floating, right: LogoutCloseHeaderButton},
  EditAddress: {header: 'none', gesture: false},
  PickUpOrDelivery: {header: 'none'},
  FixLocation: plain,
  RecoverPassword: plain,
  RecoverPasswordCodeVerification: plain,
  PasswordRecoverySuccess: {header: 'none'},
  GuestInformation: {...floating, right: CloseHeaderButton, hasRight: ({isCompleteUserInfo}) => !isCompleteUserInfo},
  GuestPasswordInput: {header: 'transparent', offset: true, gesture: false},
  CodeVerification: plain,
  StoreLocation: plain,
  OnlinePayment: {
    offset: true,
    title: ({onlinePaymentRoute}) => stringOr(onlinePaymentRoute, '...'),
    isWebPage: true,
  },
  CardAddition: {isWebPage: true},
  // Each tab has a header of its own.
  Home: {header: 'none', gesture: false},
  Cart: {offset: true},
  MakeYourPizza: {
    offset: true,
    title: ({pizzaItem}) =>
      stringOr((pizzaItem as {menuable?: {name?: string}} | undefined)?.menuable?.name, t('app:MakeYourPizza')),
  },
  PizzaBase: halves,
  PizzaLeftHalf: halves,
  PizzaRightHalf: halves,
  MakeYourOfferStep: {offset: true, title: ({title}) => stringOr(title, '')},
  MyAddresses: {offset: true, right: AddAddressHeaderButton},
  MyCards: {offset: true},
  HandleAddress: {offset: true, title: ({address}) => t(address ? 'app:editAddress' : 'app:addAddress')},
  Maintenance: {header: 'none'},
  AccountConfiguration: {offset: true},
  PasswordConfiguration: plain,
  PhoneConfiguration: plain,
  PhoneUpdateVerification: plain,
  SocialLogin: {offset: true, title: ({provider}) => stringOr(provider, '...')},
  CompanyForm: {offset: true, title: ({company}) => t(company ? 'app:editCompany' : 'app:addCompany')},
  OrderBuilder: {
    title: ({title}) => stringOr(title, ''),
    onBack: ({handleCloseOffer}) => handleCloseOffer as (() => void) | undefined,
  },
  // The menu renders a header of its own.
  Menu: {header: 'none', gesture: false},
  Promotions: tab,
  Points: tab,
  Orders: tab,
  Profile: tab,
  GiftCard: tab,
  // The bar above the orders names them.
  ActiveOrders: {header: 'none'},
  PastOrders: {header: 'none'},
  ModalPaymentMethods: modal,
  CrossSelling: modal,
  CheckOrder: modal,
  PromoCouponEntry: modal,
  Modal: modal,
  NestedModal: modal,
};
