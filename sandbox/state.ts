import type {CountryCode, Position} from './countries';
import type {Offer, Product} from './menu/types';
import type {Payment} from './payments/payments';
import type {Address, Card, Company, Ingredient, Order, Point, Store, UsedCoupon, User} from './records';
import {seedAccounts} from './seed/accounts';
import {seedCoupons, seedGiftCards, type Coupon, type GiftCard} from './seed/codes';
import {seedIngredients} from './seed/menu';
import {seedOffers} from './seed/offers';
import {seedProducts} from './seed/products';
import {seedSettings} from './seed/settings';
import {seedPoints, seedStores} from './seed/stores';

/** A customer as the back end keeps them; `username` joins the record to the user pool. */
export interface Account {
  user: User;
  username?: string;
  /** Set for a legacy account that has not been migrated to the user pool yet. */
  legacyStatus?: string;
  addresses: Address[];
  cards: Card[];
  companies: Company[];
  usedCoupons: UsedCoupon[];
  deviceTokens: {id: number; device_type: string; device_token: string | null}[];
}

type Loose = Record<string, unknown>;

/** What the back end knows of an order beyond its record. */
export interface OrderProgress {
  /** When it reached its status. */
  movedAt: number;
  /** The points that it earns once it is fulfilled. */
  points: number;
  destination?: Position;
}

export interface State {
  settings: {core: Loose; orders: Loose};
  stores: Record<string, Store>;
  points: Record<string, Point>;
  ingredients: Record<string, Ingredient>;
  products: Record<string, Product>;
  offers: Record<string, Offer>;
  coupons: Record<string, Coupon>;
  gift_cards: Record<string, GiftCard>;
  orders: Record<string, Order>;
  /** By order ID, for orders placed through the API. Only these move on by themselves. */
  progress: Map<number, OrderProgress>;
  /** Every payment that was started, oldest first. */
  payments: Payment[];
  accounts: Record<string, Account>;
  /** Guest token to account id. */
  guests: Map<string, number>;
  /** Pending card registration token to account id. */
  inscriptions: Map<string, number>;
  /** The last ID given to a record made at run time. */
  lastId: number;
}

export const createState = (code: CountryCode): State => ({
  settings: seedSettings(code),
  stores: seedStores(code),
  points: seedPoints(code),
  ingredients: seedIngredients(code),
  products: seedProducts(code),
  offers: seedOffers(code),
  coupons: seedCoupons(code),
  gift_cards: seedGiftCards(code),
  orders: {},
  progress: new Map(),
  payments: [],
  accounts: seedAccounts(code),
  guests: new Map(),
  inscriptions: new Map(),
  lastId: 100000,
});

export const nextId = (state: State) => ++state.lastId;
