import type {ApiResponse} from '@/platform/http/types';
import type {IdentityProvider} from '@/platform/identity';
import type {Address, AddressKind} from '@/utils/addresses';
import type {CamelKeys, SnakeKeys} from '@/utils/keys';

import type {WithRequests} from '../slice';
import type {Dispatch} from '../types';

export type AuthError = ApiResponse['problem'];

/** How somebody signed in: by e-mail, or through a provider. */
export type LoginMethod = 'QZ' | IdentityProvider;

export type RawAddress = SnakeKeys<Omit<Address, 'formattedAddress' | 'address'>> & {
  full_address?: string | null;
};

/** An address that the back end keeps for a member. */
export interface SavedAddress extends Address {
  id: number;
  latitude: number;
  longitude: number;
}

/** A member or a guest. */
export interface User {
  id: number;
  /** The back end's key of the user; a guest's contains "guest". */
  externalId?: string;
  guest?: boolean;
  name?: string;
  email?: string;
  phone?: string;
  /** "1990-01-31". */
  birthdate?: string | null;
  idNumber?: string | null;
  subscription?: boolean;
  acceptPoll?: boolean;
  acceptPrivacyPolicies?: boolean;
  totalPoints?: number;
  totalExpPoints?: number;
  loyaltyLevel?: number;
  subscriptionAt?: string | null;
  points?: {createdAt: string}[];
  /** What friends order with. */
  invitationCode?: string | null;
  usedCode?: number;
  /** The one that invoices go to. */
  company?: Company | null;
  address?: (Address & {fullAddress?: string | null}) | null;
  /** Whether this customer signs in through a provider. */
  socialLogin?: boolean;
  /** Only from the login on, until the record is loaded again. */
  method?: LoginMethod;
}

export type RawUser = SnakeKeys<Omit<User, 'address' | 'socialLogin' | 'method'>> & {address?: RawAddress | null};

export interface RawCard {
  id: number;
  last_digits: string;
  /** The brand. */
  kind: string;
}

export type Card = CamelKeys<RawCard>;

/** What a card gateway returns: the page to type the card on, or the card itself. */
export interface CardInscription extends Partial<Card> {
  urlWebpay?: string;
  token?: string;
}

export type RawCardInscription = SnakeKeys<CardInscription>;

/** A company that invoices go to. */
export interface Company {
  id: number;
  name: string;
  identificationType: string;
  identificationNumber: string;
  phone?: string;
  faxNumber?: string;
  tradeName?: string;
  email?: string;
  /** The one that invoices go to now. */
  active?: boolean;
  textAddress?: string;
  city?: string;
  postcode?: string | null;
}

export type RawCompany = SnakeKeys<Company>;

/** The company form's values. The identification type is an option of the form, or the string that it was saved with. */
export type CompanyValues = Partial<Omit<Company, 'identificationType'>> & {
  identificationType?: string | {title: string} | null;
};

export interface UsedCoupons {
  page: {id: number; code: string}[];
  /** Absent on the last page. */
  nextPage?: number | null;
}

export type RawUsedCoupons = SnakeKeys<UsedCoupons>;

/** An account of the shop's legacy user database. */
export interface LegacyAccount {
  cognito_status?: string;
  name?: string;
}

export interface PasswordlessLoginError {
  type: string;
  /** Absent when the error has a screen of its own. */
  message?: string;
}

/** Values of an incoming link, and whether it points to the pizzas. */
export interface DeepLinkParams {
  storeId?: string | number;
  promoId?: string | number;
  menuableId?: string | number;
  menuableType?: string;
  goToPizzas?: boolean;
  [key: string]: unknown;
}

/** Returns a guest to the screen where they chose to sign in. */
export type Redirect = (dispatch: Dispatch) => unknown;

export interface Credentials {
  email: string;
  password: string;
}

/** What is known of the customer who comes to sign up. */
export interface KnownCustomer {
  name?: string;
  email?: string;
  phone?: string;
  /** As the back end writes it: "1990-01-31". */
  birthdate?: string | null;
}

export interface SignUpValues extends Credentials {
  name: string;
  phone: string;
  /** "31/01/1990". */
  birthdate?: string;
  newsletterSubscription?: boolean;
  privacyPolicies?: boolean;
}

/** What a guest types at the checkout, also used to complete a member's data. */
export interface GuestInformation {
  name: string;
  email: string;
  phone: string;
  newsletterSubscription?: boolean;
  acceptPoll?: boolean;
  privacyPolicies?: boolean;
  isCompleteUserInfo?: boolean;
  /** For the order alone: it isn't kept with the customer. */
  companyId?: number | string;
}

/** What the account screens send; each its own part. */
export interface ProfileValues {
  name?: string;
  email?: string;
  phone?: string;
  /** "31/01/1990". */
  birthdate?: string | null;
  idNumber?: string | null;
  newsletterSubscription?: boolean;
  acceptPoll?: boolean;
  privacyPolicies?: boolean;
  /** Only where the customer has to confirm it. */
  password?: string;
  isCompleteUserInfo?: boolean;
}

export type AddressValues = Address & {fullAddress?: string | null};

export interface CardData {
  cardNumber: string;
  expiryDate: string;
}

export interface AuthValues {
  currentUser: User | null;
  /** Nothing of use: only its flag and error are read. */
  registeredUser: null;
  verification: unknown;
  resendEmail: unknown;
  recoverPassword: unknown;
  addresses: SavedAddress[];
  /** The kinds that no saved address has yet. */
  enabledAddressKinds: AddressKind[];
  /** Where orders go, and when. */
  activeAddress: Address;
  /** Being placed on the map, not confirmed yet. */
  temporaryAddress: Address | null;
  /** The start-up is still running. */
  initialLoading: boolean;
  /** The current user has yet to see how pizzas are customised. */
  showTutorial: boolean;
  coupons: UsedCoupons | null;
  cards: Card[];
  cardInscription: CardInscription | null;
  onboardingUser: LegacyAccount | null;
  /** The newest first. */
  recentAddresses: Address[];
  /** Picked on the address screens, or taken from the user's record. */
  loginAddress: Address | null;
  deepLinkUrl: string | null;
  deepLinkParams: DeepLinkParams | null;
  newsletterSubscription: unknown;
  companies: Company[];
  /** Runs once the guest who went to sign in has done so. */
  redirectGuestUser: Redirect | null;
  /** The customer has confirmed being of legal age. */
  legalAge: boolean;
  passwordlessLoginError: PasswordlessLoginError | null;
  /** The steps after a sign-in by code are running. */
  passwordlessLoginLoading: boolean;
}

/** Keys without a loading flag and an error. */
export type SilentKey = 'initialLoading' | 'loginAddress' | 'deepLinkUrl' | 'deepLinkParams';

/** Absent until their action has run. */
interface LateValues {
  recoverPasswordVerification: unknown;
  isPasswordUpdated: boolean;
  deleteCards: unknown;
  removeAddress: unknown;
}

type Errors<Values> = {[Key in keyof Values & string as `${Key}Error`]: AuthError};

export type AuthState = WithRequests<AuthValues, SilentKey> &
  Errors<Omit<AuthValues, SilentKey>> &
  Partial<WithRequests<LateValues> & Errors<LateValues>>;
