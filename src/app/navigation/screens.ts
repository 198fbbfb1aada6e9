import {lazyComponent} from '@/app/components/lazyComponent';
import Menu from '@/app/screens/Home/screens/Menu';
import {loadPizzaDetail, loadProductDetail} from '@/app/screens/Home/screens/Menu/openers';
import InitialLoading from '@/app/screens/InitialLoading';
import ModalScreen from '@/app/screens/ModalScreen';
import {isChile} from '@/config/country';
import type {NavigatorName, RouteName} from '@/store/nav/routes';

import type {AnyScreen} from './ScreenHost';

const Login = lazyComponent(() => import('@/app/screens/Auth/screens/Login'));

/** Navigators render themselves, and the last two names belong to none of them. */
type ScreenName = Exclude<RouteName, NavigatorName | 'GuestSignUp' | 'PaymentMethods'>;

const screens = {
  InitialLoading,
  AccountConfiguration: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/AccountConfiguration')),
  ActiveOrders: isChile
    ? lazyComponent(() => import('@/app/screens/Home/screens/Orders/screens/ChileActiveOrders'))
    : lazyComponent(() => import('@/app/screens/Home/screens/Orders/screens/ActiveOrders')),
  Cart: lazyComponent(() => import('@/app/screens/Home/screens/Cart')),
  CardAddition: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/CardAddition')),
  CheckOrder: lazyComponent(() => import('@/app/screens/Home/screens/CheckOrder')),
  CrossSelling: lazyComponent(() => import('@/app/screens/Home/screens/CrossSelling')),
  CodeVerification: lazyComponent(() => import('@/app/screens/Auth/screens/SignUp/screens/SignUpCodeVerification')),
  CompanyForm: lazyComponent(() => import('@/app/screens/Home/screens/CompanyForm')),
  ContactForm: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/ContactForm')),
  DeleteAccount: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/DeleteAccount')),
  EditAddress: lazyComponent(() => import('@/app/screens/Home/screens/EditAddress')),
  EnterAddress: lazyComponent(() => import('@/app/screens/Auth/screens/EnterAddress')),
  FindStores: lazyComponent(
    () => import('@/app/screens/Home/screens/Profile/screens/ContactForm/components/FindStores'),
  ),
  FixLocation: lazyComponent(() => import('@/app/screens/Auth/screens/FixLocation')),
  GiftCard: lazyComponent(() => import('@/app/screens/Home/screens/GiftCard')),
  DeliveryTime: lazyComponent(() => import('@/app/screens/Home/screens/Cart/screens/DeliveryTime')),
  GuestInformation: lazyComponent(() => import('@/app/screens/Home/screens/Menu/screens/GuestInformation')),
  GuestPasswordInput: lazyComponent(() => import('@/app/screens/Home/screens/Menu/screens/GuestPasswordInput')),
  HandleAddress: lazyComponent(
    () => import('@/app/screens/Home/screens/Profile/screens/MyAddresses/screens/HandleAddress'),
  ),
  HelpArticles: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/Help/screens/Articles')),
  HelpCategories: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/Help/screens/Categories')),
  Login,
  SocialLogin: lazyComponent(() => import('@/app/screens/Auth/screens/SocialLogin')),
  Maintenance: lazyComponent(() => import('@/app/screens/Maintenance')),
  MakeYourPizza: lazyComponent(() => import('@/app/screens/Home/screens/Menu/screens/MakeYourPizza')),
  MakeYourOfferStep: lazyComponent(() => import('@/app/screens/Home/screens/Menu/classic/MakeYourOfferStep')),
  Menu,
  Modal: ModalScreen,
  MyAddresses: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/MyAddresses')),
  MyCards: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/MyCards')),
  ModalPaymentMethods: lazyComponent(() => import('@/app/screens/Home/screens/Cart/screens/PaymentMethods')),
  MyCompanies: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/MyCompanies')),
  MyCoupons: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/MyCoupons')),
  NestedModal: ModalScreen,
  OnlinePayment: lazyComponent(() => import('@/app/screens/OnlinePayment')),
  OrderBuilder: lazyComponent(() => import('@/app/screens/Home/screens/Menu/v3/screens/OrderBuilder')),
  PasswordConfiguration: lazyComponent(
    () => import('@/app/screens/Home/screens/Profile/screens/PasswordConfiguration'),
  ),
  PasswordlessLogin: lazyComponent(() => import('@/app/screens/Auth/screens/PasswordlessLogin')),
  PasswordRecoverySuccess: lazyComponent(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/PasswordRecoverySuccess'),
  ),
  PastOrders: lazyComponent(() => import('@/app/screens/Home/screens/Orders/screens/PastOrders')),
  PhoneConfiguration: lazyComponent(() => import('@/app/screens/Home/screens/Profile/screens/PhoneConfiguration')),
  PhoneUpdateVerification: lazyComponent(
    () => import('@/app/screens/Home/screens/Profile/screens/PhoneUpdateVerification'),
  ),
  PickUpOrDelivery: lazyComponent(() => import('@/app/screens/Auth/screens/PickUpOrDelivery')),
  PizzaBase: lazyComponent(() => import('@/app/screens/Home/screens/Menu/classic/PizzaBase')),
  PizzaLeftHalf: lazyComponent(() => import('@/app/screens/Home/screens/Menu/classic/PizzaLeftHalf')),
  PizzaRightHalf: lazyComponent(() => import('@/app/screens/Home/screens/Menu/classic/PizzaRightHalf')),
  Points: lazyComponent(() => import('@/app/screens/Home/screens/Points')),
  Profile: lazyComponent(() => import('@/app/screens/Home/screens/Profile')),
  Promotions: lazyComponent(() => import('@/app/screens/Home/screens/Promotions')),
  PromoCouponEntry: lazyComponent(() => import('@/app/screens/Home/screens/PromoCouponEntry')),
  RecoverPassword: lazyComponent(() => import('@/app/screens/Auth/screens/RecoverPassword')),
  RecoverPasswordCodeVerification: lazyComponent(
    () => import('@/app/screens/Auth/screens/RecoverPassword/screens/ResetPasswordCodeVerification'),
  ),
  ScannerQrCode: lazyComponent(() => import('@/app/screens/Home/screens/Cart/screens/ScannerQrCode')),
  ScheduleDeliveryTime: lazyComponent(() => import('@/app/screens/Home/screens/Cart/screens/ScheduleDeliveryTime')),
  SignUp: lazyComponent(() => import('@/app/screens/Auth/screens/SignUp')),
  StoreLocation: lazyComponent(() => import('@/app/screens/Auth/screens/StoreLocation')),
  TermsAndConditions: lazyComponent(() => import('@/app/screens/TermsAndConditions')),
  UserNotFound: lazyComponent(() => import('@/app/screens/Auth/screens/UserNotFound')),
} satisfies Record<ScreenName, AnyScreen>;

/** The screen of a route that a navigator shows and that isn't one itself. */
export const screenOf = (name: RouteName): AnyScreen => screens[name as ScreenName];

/** Loads what most customers open first. */
export const loadLikelyScreens = async () => {
  await loadProductDetail();
  await loadPizzaDetail();
  await Login.load();
};

const NEXT_SCREENS = [
  'EditAddress',
  'CheckOrder',
  'Cart',
  'ModalPaymentMethods',
  'ActiveOrders',
  'Points',
  'Profile',
] as const;

/** Loads the other pages on the way to an order, and the tabs, each when the app is idle: they would slide in empty. */
export const loadNextScreens = async () => {
  for (const name of NEXT_SCREENS) {
    await new Promise(resolve => requestIdleCallback(resolve));
    await screens[name].load();
  }
};
