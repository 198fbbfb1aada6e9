import {BROWNIE_ID} from './complements';

/** With a family pizza in the cart, this product costs `discount` percent less. */
export const CART_RULE = {id: 601, product_id: BROWNIE_ID, discount: 50};

/** Percent off when the product is added from the cross-selling list. */
export const PROMOTED_PRODUCTS = [
  {id: BROWNIE_ID, discount: 20},
  {id: 210, discount: 0},
];

export const SUGGESTED_PRODUCT_IDS = [210, 211, 220, BROWNIE_ID];

/** By variant id. An upgrade names either the new size or the new crust. */
export const UPGRADES: Record<number, {menuable_id: number; size?: string; crust?: string}> = {
  1101: {menuable_id: 1103, size: 'family'},
  1201: {menuable_id: 1203, size: 'family'},
  1303: {menuable_id: 1305, crust: 'stuffed'},
};
