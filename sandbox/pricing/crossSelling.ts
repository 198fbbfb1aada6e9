// Proposes products that the cart doesn't have yet.

import {productPictures} from '../menu/responses';
import {percentOf, round} from '../money';
import type {GetPictures} from '../pictures';
import {REWARDS} from '../seed/loyalty';
import {CART_RULE, PROMOTED_PRODUCTS, SUGGESTED_PRODUCT_IDS} from '../seed/suggestions';

import type {Cart} from './cart';
import {hasFamilyPizza} from './lines';

/** The product, or its first variant, unless the store doesn't show it or the cart already has it. */
const findProposal = ({menu, items}: Cart, productId: number) => {
  const article = menu.find(productId);
  if (!article || article.product.hidden || article.product.product_hide) return undefined;
  // Products are compared, not article ids, so one variant in the cart rules out the whole
  // product. Products inside an offer's group_products aren't looked at.
  if (items.some(item => menu.find(item.menuable_id)?.product === article.product)) return undefined;
  return menu.variantsOf(article.product)[0] ?? article;
};

/**
 * Takes a percentage off one unit: 3 at 50 gives 1.5.
 */
const reduced = ({menu: {country}}: Cart, price: number, percent: number) =>
  round(country.values, price - percentOf(country.values, percent, price));

export const cartRule = (cart: Cart) => {
  const article = findProposal(cart, CART_RULE.product_id);
  // This only proposes the rule. When a line is sent with its rule_id, productLine in lines.ts
  // checks for the family pizza again and gives the discount.
  if (!article || !hasFamilyPizza(cart)) return null;
  const {name, dropdown_text} = article.product;
  return {
    id: CART_RULE.id,
    ruleable_id: article.menuable_id,
    ruleable_type: article.menuable_type,
    ruleable: {name, dropdown_text},
    product: name,
    price: reduced(cart, article.price, CART_RULE.discount),
    original_price: article.price,
  };
};

/**
 * productLine finds the same discount in PROMOTED_PRODUCTS when a line is sent as promoted, so the
 * price shown here agrees with the line's, before any level benefit: 3 less 20% is 2.4 a unit.
 */
export const promotedProducts = (cart: Cart) =>
  PROMOTED_PRODUCTS.flatMap(({id, discount}) => {
    const article = findProposal(cart, id);
    if (!article) return [];
    const {menuable_id, menuable_type, product, variant} = article;
    return {
      id: menuable_id,
      menuable_id,
      menuable_type,
      product_id: product.id,
      product_name: product.name,
      name: variant?.name ?? product.name,
      size: variant?.size ?? null,
      price: reduced(cart, article.price, discount),
      discount,
    };
  });

/**
 * A product that findProposal turns down becomes an empty list, which flatMap drops. Points are 0
 * for an article that is no reward.
 */
export const suggestiveSells = (cart: Cart, getPictures: GetPictures) =>
  SUGGESTED_PRODUCT_IDS.flatMap(id => findProposal(cart, id) ?? []).map(({product, variant, ...article}) => ({
    ...article,
    id: article.menuable_id,
    price_currency: cart.menu.country.values.currency,
    points: REWARDS.find(reward => reward.menuable_id === article.menuable_id)?.points ?? 0,
    product_name: product.name,
    product_description: product.description,
    pictures: productPictures(getPictures, product),
    category: product.category,
    side_category: product.side_category,
  }));
