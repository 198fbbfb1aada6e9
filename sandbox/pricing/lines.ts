/*
 * Prices a cart's items one by one and then applies the benefits of the customer's loyalty level
 * to the whole list. Gift cards, offers and products each have their own builder, and all of them
 * start from plainLine, so a line has every basic field even when nothing special applies.
 * Discounts go through withDiscount, which keeps subtotal as it was and lowers total. An item that
 * can't be sold as sent throws, and then no line is returned.
 */
import {ApiError} from '../errors';
import type {Menu} from '../menu/Menu';
import {percentOf, round, sum} from '../money';
import {REWARDS, seedLevels, type Benefit} from '../seed/loyalty';
import {CART_RULE, PROMOTED_PRODUCTS} from '../seed/suggestions';

import {isGiftCard, quantityOf, type Cart, type Item} from './cart';
import {priceOffer} from './offers';
import {describeArticle, notSold, priceProduct} from './products';
import {offerUpgrade, productUpgrade} from './upselling';

export interface Line extends Partial<ReturnType<typeof describeArticle>> {
  quantity?: number;
  /** Of one unit. */
  price: number;
  /**
   * Price times quantity, before the line's discount; total is what is left after it.
   */
  subtotal: number;
  discount: number;
  total: number;
  points_spent: number;
  loyalty_multiplier: number;
  applied_promos: {type: 'Offer' | 'Combo' | 'Rule'; id: number}[];
  /**
   * Stays null even where the rule was granted, which applied_promos tells instead.
   */
  rule_id: null;
  upselling_variant: ReturnType<typeof productUpgrade>;
  offer_id?: number;
  offer_type?: string;
  min_price?: number;
  price_saved?: number;
  group_products?: ReturnType<typeof priceOffer>['groupProducts'];
}

/** The app lays each line over the one it sent, so these are always present: that is how it loses stale values. */
const plainLine = ({country}: Menu, price: number, quantity: number): Line => {
  const total = round(country.values, price * quantity);
  return {
    price,
    subtotal: total,
    discount: 0,
    total,
    points_spent: 0,
    loyalty_multiplier: 1,
    applied_promos: [],
    rule_id: null,
    upselling_variant: null,
  };
};

/** Discounts don't add up: the best one holds. */
const withDiscount = ({country: {values}}: Menu, line: Line, percent: number, units: number): Line => {
  // The percentage covers only the given units, while subtotal covers the whole quantity. Two
  // brownies at 3 with 20% off both give 6 - 1.2 = 4.8.
  const discount = Math.max(line.discount, percentOf(values, percent, line.price * units));
  return {...line, discount, total: round(values, line.subtotal - discount)};
};

/**
 * Looks at each line's own article, so a family pizza inside an offer doesn't count.
 */
export const hasFamilyPizza = ({menu, items}: Cart) =>
  items.some(item => menu.find(item.menuable_id)?.variant?.size === 'family');

export const benefitsOf = ({menu, account}: Cart) =>
  seedLevels(menu.country.code).find(({level}) => level === account?.user.loyalty_level)?.benefits ?? [];

const giftCardLine = (menu: Menu, {amount, name}: Item): Line => {
  const amounts = menu.country.state.settings.core.gift_cards_amounts as Record<string, number>[];
  // Number allows for an amount sent as text. A card of 20 may sell for 18, and an amount that
  // isn't on the list is refused.
  const price = amounts.find(({showing_price: shown}) => shown === Number(amount))?.selling_price;
  if (price === undefined) throw new ApiError(1007);
  return {...plainLine(menu, price, 1), name};
};

const offerLine = (menu: Menu, item: Item): Line => {
  const {offer, groupProducts, price, saved} = priceOffer(menu, item);
  const quantity = quantityOf(item);
  return {
    ...plainLine(menu, price, quantity),
    quantity,
    name: offer.name,
    variant_name: '',
    description: offer.description,
    loyalty_multiplier: offer.loyalty_multiplier,
    applied_promos: [{type: offer.offer_type, id: offer.id}],
    upselling_variant: offerUpgrade(menu, item),
    offer_id: offer.id,
    offer_type: offer.offer_type,
    min_price: menu.minPrice(offer),
    price_saved: round(menu.country.values, saved * quantity),
    group_products: groupProducts,
  };
};

const productLine = (cart: Cart, item: Item): Line => {
  const {menu} = cart;
  const {article, price} = priceProduct(menu, item);
  const {product} = article;
  const quantity = quantityOf(item);
  const described = {...describeArticle(article), quantity, loyalty_multiplier: product.loyalty_multiplier};

  // Paid in points, so the price is 0, which also keeps level benefits off the line. This returns
  // first, so a rule or promotion on the item isn't looked at.
  if (item.with_loyalty) {
    const reward = REWARDS.find(({menuable_id: id}) => id === article.menuable_id);
    if (!reward) throw notSold(article.menuable_id);
    return {...plainLine(menu, 0, quantity), ...described, points_spent: reward.points * quantity};
  }

  const line = {...plainLine(menu, price, quantity), ...described, upselling_variant: productUpgrade(menu, item)};
  if (item.rule_id) {
    // The rule_id comes with the item, so its conditions are checked here again. Only one unit
    // gets the discount, whatever the quantity.
    const isMet = item.rule_id === CART_RULE.id && product.id === CART_RULE.product_id && hasFamilyPizza(cart);
    if (!isMet) throw new ApiError(1072, {metadata: {name: product.name, variantName: product.dropdown_text}});
    return {...withDiscount(menu, line, CART_RULE.discount, 1), applied_promos: [{type: 'Rule', id: CART_RULE.id}]};
  }
  // A promoted flag on a product without a promotion is ignored, and the full price holds.
  const promotion = item.promoted ? PROMOTED_PRODUCTS.find(({id}) => id === product.id) : undefined;
  return promotion ? withDiscount(menu, line, promotion.discount, quantity) : line;
};

/** A pizza benefit holds for every unit of its size. Any other is a gift: one unit, which doesn't count towards its own minimum. */
const applyBenefit = (menu: Menu, lines: Line[], benefit: Benefit) => {
  const {product_ids: ids, pizza_size: size, discount, min_amount: minimum} = benefit;
  const isCovered = (line: Line) => line.price > 0 && ids.includes(line.product_menuable_id ?? 0);
  if (size) {
    return lines.map(line =>
      isCovered(line) && line.size === size ? withDiscount(menu, line, discount, line.quantity ?? 1) : line,
    );
  }
  const gift = lines.find(isCovered);
  const granted = lines.map(line => (line === gift ? withDiscount(menu, line, discount, 1) : line));
  // The minimum is compared with the totals after the gift is taken off. Beside a pizza of 10 and
  // a brownie of 3, another product at 10 leaves 20 and the brownie is free; one at 9 leaves 19
  // and it is charged.
  return round(menu.country.values, sum(granted.map(({total}) => total))) >= minimum ? granted : lines;
};

/** One line for each item, in the same order. */
export const priceLines = (cart: Cart): Line[] => {
  const {menu, items} = cart;
  const lines = items.map(item => {
    if (isGiftCard(item)) return giftCardLine(menu, item);
    return item.offer_id ? offerLine(menu, item) : productLine(cart, item);
  });
  // Each benefit works on the lines left by the one before, so earlier discounts count in a later
  // minimum.
  return benefitsOf(cart).reduce((current, benefit) => applyBenefit(menu, current, benefit), lines);
};
