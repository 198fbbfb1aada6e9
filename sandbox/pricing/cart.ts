import {ApiError} from '../errors';
import {isRecord, type Loose} from '../input';
import type {Menu} from '../menu/Menu';
import type {Account} from '../state';

export interface IngredientChange {
  id: number;
  name?: string;
  action: 'add' | 'remove';
  quantity?: number;
  /** Replaces an ingredient that the store has run out of. */
  free_ingredient?: boolean;
}

export interface Half {
  menuable_id: number;
  menuable_type?: string;
  name?: string;
  ingredients?: IngredientChange[];
}

/** A line as the app sends it: a product, an offer (`offer_id`) or a gift card (`amount`). */
export interface Item {
  menuable_id?: number;
  menuable_type?: string;
  quantity?: number;
  name?: string;
  ingredients?: IngredientChange[];
  halves?: {left: Half; right: Half};
  side?: {menuable_id: number; menuable_type?: string; name?: string};
  with_loyalty?: boolean;
  promoted?: boolean;
  rule_id?: number;
  offer_id?: number;
  offer_type?: string;
  offer_group_id?: number;
  group_products?: Item[];
  amount?: number;
  buyer?: {name: string; email: string};
  receiver?: {name: string; email: string};
  message?: string;
}

export interface Cart {
  menu: Menu;
  /** Undefined for a visitor. */
  account?: Account;
  dispatch_method: string;
  items: Item[];
  coupon?: string;
  gift_card?: string;
}

export const isGiftCard = (item: Item) => item.amount !== undefined;

export const quantityOf = (item: Item) => item.quantity ?? 1;

const withoutNulls = (value: unknown): unknown => {
  if (Array.isArray(value)) return value.map(withoutNulls);
  if (!isRecord(value)) return value;
  const entries = Object.entries(value).filter(([, inner]) => inner !== null);
  return Object.fromEntries(entries.map(([key, inner]) => [key, withoutNulls(inner)]));
};

const isValidItem = (item: unknown) => {
  if (!isRecord(item)) return false;
  const {quantity = 1} = item;
  return Number.isInteger(quantity) && Number(quantity) > 0;
};

/** A cart as a request sends it, in which null counts as absent. */
export const readCart = (sent: Loose): Omit<Cart, 'menu' | 'account'> => {
  const {items = [], ...cart} = withoutNulls(sent) as Loose;
  if (!Array.isArray(items) || !items.every(isValidItem)) throw new ApiError(1007);
  return {dispatch_method: 'qz_delivery', ...cart, items};
};
