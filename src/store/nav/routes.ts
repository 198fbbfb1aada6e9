import {fornoPointsEnabled} from '@/config/country';

const names = [
  'MainStack',
  'InitialLoading',
  'Login',
  'PasswordlessLogin',
  'Home',
  'SignUp',
  'EnterAddress',
  'EditAddress',
  'Menu',
  'Promotions',
  'Points',
  'Orders',
  'ActiveOrders',
  'PastOrders',
  'Profile',
  'PickUpOrDelivery',
  'FixLocation',
  'GuestInformation',
  'GuestSignUp',
  'GuestPasswordInput',
  'Cart',
  'CodeVerification',
  'MakeYourOfferStep',
  'MakeYourPizza',
  'PizzaBase',
  'PizzaLeftHalf',
  'PizzaRightHalf',
  'StoreLocation',
  'RecoverPassword',
  'RecoverPasswordCodeVerification',
  'PasswordRecoverySuccess',
  'TermsAndConditions',
  'MyAddresses',
  'HandleAddress',
  'ScannerQrCode',
  'OnlinePayment',
  'Maintenance',
  'HelpCategories',
  'HelpArticles',
  'ContactForm',
  'FindStores',
  'AccountConfiguration',
  'PasswordConfiguration',
  'MyCoupons',
  'MyCards',
  'CardAddition',
  'PhoneConfiguration',
  'PhoneUpdateVerification',
  'PaymentMethods',
  'DeliveryTime',
  'ScheduleDeliveryTime',
  'CompanyForm',
  'SocialLogin',
  'MyCompanies',
  'ModalPaymentMethods',
  'CrossSelling',
  'DeleteAccount',
  'OrderBuilder',
  'Modal',
  'NestedModal',
  'GiftCard',
  'CheckOrder',
  'UserNotFound',
  'PromoCouponEntry',
] as const;

export type RouteName = (typeof names)[number];

export const Routes = Object.fromEntries(names.map(name => [name, name])) as {[Name in RouteName]: Name};

interface Navigator {
  type: 'stack' | 'tabs';
  /** The first one is shown when the navigator opens. */
  routes: readonly RouteName[];
  /** Tabs that go back to the one shown before. */
  remembersTabs?: boolean;
  /** Tabs that each receive the navigator's parameters. */
  sharesParams?: boolean;
}

export type NavigatorName = 'Root' | 'MainStack' | 'Home' | 'Orders';

/** Which route belongs to which navigator. The screens are attached where the navigators are rendered. */
export const navigators: Record<NavigatorName, Navigator> = {
  Root: {
    type: 'stack',
    routes: [
      'MainStack',
      'ModalPaymentMethods',
      'CrossSelling',
      'CheckOrder',
      'PromoCouponEntry',
      // Opening these in the main stack would close the cards that the customer returns to.
      'ScannerQrCode',
      'TermsAndConditions',
      'Modal',
      'NestedModal',
    ],
  },
  MainStack: {
    type: 'stack',
    routes: [
      'InitialLoading',
      'Login',
      'PasswordlessLogin',
      'UserNotFound',
      'SignUp',
      'EnterAddress',
      'EditAddress',
      'PickUpOrDelivery',
      'FixLocation',
      'RecoverPassword',
      'RecoverPasswordCodeVerification',
      'PasswordRecoverySuccess',
      'GuestInformation',
      'GuestPasswordInput',
      'CodeVerification',
      'StoreLocation',
      'OnlinePayment',
      'Home',
      'Cart',
      'MakeYourPizza',
      'PizzaBase',
      'PizzaLeftHalf',
      'PizzaRightHalf',
      'MakeYourOfferStep',
      'MyAddresses',
      'MyCoupons',
      'MyCards',
      'HandleAddress',
      'Maintenance',
      'HelpCategories',
      'HelpArticles',
      'ContactForm',
      'FindStores',
      'AccountConfiguration',
      'PasswordConfiguration',
      'PhoneConfiguration',
      'PhoneUpdateVerification',
      'DeliveryTime',
      'ScheduleDeliveryTime',
      'CompanyForm',
      'SocialLogin',
      'MyCompanies',
      'CardAddition',
      'DeleteAccount',
      'OrderBuilder',
    ],
  },
  Home: {
    type: 'tabs',
    routes: [
      'Menu',
      'Promotions',
      ...(fornoPointsEnabled ? (['Points'] as const) : []),
      'Orders',
      'Profile',
      'GiftCard',
    ],
    remembersTabs: true,
    sharesParams: true,
  },
  Orders: {type: 'tabs', routes: ['ActiveOrders', 'PastOrders']},
};

export const isNavigator = (name: string): name is NavigatorName => name in navigators;
