import {createSelector} from 'reselect';

import {dateToHumanFormat} from '@/utils/dates';
import {productCategories} from '@/utils/products';

import type {CartItem, Prices} from '../cart/types';
import type {RootState} from '../types';

import {FREE_DELIVERY_KEY, LOYALTY_LEVELS} from './constants';
import {getUnconfirmedPoints} from './points';
import {
  findLevel,
  getIdArrayOfProducts,
  getLoyaltyLevelsProgress,
  getNextLoyaltyLevel,
  getNormalizedCurrentDay,
  hasActiveBenefit,
} from './rules';
import type {DiscountedPizza, FreeExtraBenefit, LoyaltyBenefit, MinAmountBenefit, UserLevel} from './types';

const NO_BENEFITS: LoyaltyBenefit[] = [];
const NO_FREE_EXTRA: FreeExtraBenefit = {discount: 0, products: []};
const NO_MIN_AMOUNT_BENEFIT: Partial<MinAmountBenefit> = {};

const userSelector = ({auth}: RootState) => auth.currentUser;
const levelsSelector = ({loyalties}: RootState) => loyalties.loyaltyLevels;
const pricesSelector = ({cart}: RootState) => cart.prices;
const factorSelector = ({settings}: RootState) => settings.orderSettings.pointsConvertFactor ?? 0;

/** The benefits of the customer's level. The guest level grants none, whatever it lists. */
const benefitsSelector = (state: RootState): LoyaltyBenefit[] => {
  const level = userSelector(state)?.loyaltyLevel;
  return (level ? findLevel(levelsSelector(state), level)?.loyaltyBenefits : null) ?? NO_BENEFITS;
};

export const isNotGiftCard = ({isGiftCard}: CartItem): boolean => !isGiftCard;

export const calculateItemPoints = ({loyaltyMultiplier, total}: CartItem): number =>
  (loyaltyMultiplier ?? 0) * (total ?? 0);

/** The points left to spend, from the current user record and the priced cart. */
export const pointsLeftSelector = (state: RootState): number =>
  getUnconfirmedPoints(userSelector(state), pricesSelector(state));

/** The points that a cart earns without and with the products that multiply them. */
const countPoints = ({items, appliedPromos, total}: Prices, factor: number) => {
  const totalNoMultiply = Math.floor(total * factor);
  if (!items.some(({loyaltyMultiplier = 0}) => loyaltyMultiplier > 1)) {
    return {totalNoMultiply, totalWithMultiply: totalNoMultiply};
  }
  const weighted = items.filter(isNotGiftCard).reduce((sum, item) => sum + calculateItemPoints(item), 0);
  const coupons = (appliedPromos ?? []).reduce((sum, {appliedCoupon}) => sum + (appliedCoupon?.value ?? 0), 0);
  return {totalNoMultiply, totalWithMultiply: Math.floor(Math.max(0, weighted - coupons) * factor)};
};

export const pointsMultiplierProductsSelector = createSelector([pricesSelector, factorSelector], countPoints);

export const pointsSelector = (state: RootState): number => pointsMultiplierProductsSelector(state).totalNoMultiply;

/** What the checkout has promised for an order at these prices. */
export const getPointsEarned = (state: RootState, prices: Prices): number =>
  countPoints(prices, factorSelector(state)).totalWithMultiply;

const writeOut = (date?: string | null) => (date ? dateToHumanFormat(date) : '');

export const userLoyaltyLevelSelector = createSelector([userSelector, levelsSelector], (user, levels): UserLevel => {
  const levelPoints = user?.totalExpPoints ?? 0;
  const current = user?.loyaltyLevel ?? LOYALTY_LEVELS.GUEST;
  return {
    levelPoints,
    currentLevel: findLevel(levels, current) ?? {},
    nextLevel: findLevel(levels, getNextLoyaltyLevel(levels, current)) ?? {},
    progress: getLoyaltyLevelsProgress(levels, levelPoints),
    registerDate: writeOut(user?.subscriptionAt),
    lastPurchaseDate: writeOut(user?.points?.[0]?.createdAt),
  };
});

/** Which loyalty card the menu shows today, if any. */
export const userLoyaltyMenuCardSelector = (state: RootState) => {
  const user = userSelector(state);
  if (!user) return 'GUEST_FORNO_POINTS';
  const days = findLevel(levelsSelector(state), user.loyaltyLevel)
    ?.loyaltyBenefits?.map(benefit => benefit[FREE_DELIVERY_KEY])
    .find(list => list?.length);
  return days?.includes(getNormalizedCurrentDay()) ? 'FREE_DELIVERY' : null;
};

export const loyaltyLevelWithBenefitsSelector = createSelector([levelsSelector], levels =>
  levels.filter(({loyaltyBenefits}) => loyaltyBenefits?.length),
);

/** The pizzas that the customer's level discounts today, once for each benefit that names them. */
export const getDiscountProductPizzaSelector = createSelector([benefitsSelector], (benefits): DiscountedPizza[] =>
  benefits
    .filter(({category, minAmount}) => category === productCategories.PIZZA && !minAmount)
    .filter(({enabledToday, anniversary, birthdate}) => hasActiveBenefit(enabledToday, anniversary, birthdate))
    .flatMap(({products, discount, pizzaSize}) => (products ?? []).map(product => ({...product, discount, pizzaSize}))),
);

const unusedExtraSelector = createSelector([benefitsSelector, pricesSelector], (benefits, {items}) => {
  const extra = benefits.find(({category}) => category === productCategories.EXTRA);
  const isUsed = getIdArrayOfProducts(extra?.products).some(id => items.some(({menuableId}) => menuableId === id));
  return isUsed ? undefined : extra;
});

/** The level's extra, until one is in the cart. Built in two steps so that other cart changes re-render no menu card. */
export const freeExtraBenefitSelector = createSelector([unusedExtraSelector], (extra): FreeExtraBenefit =>
  extra ? {discount: extra.discount ?? 0, products: extra.products ?? []} : NO_FREE_EXTRA,
);

export const benefitMinAmountOnCartSelector = createSelector(
  [
    benefitsSelector,
    pricesSelector,
    ({menu}: RootState) => menu.menuList,
    ({settings}: RootState) => settings.remoteConfigValues.showLoyalty,
  ],
  (benefits, {subtotal, discount, items}, menuList, showLoyalty): Partial<MinAmountBenefit> => {
    const benefit = benefits.find(({minAmount = 0}) => minAmount > 0);
    if (!benefit?.minAmount) return NO_MIN_AMOUNT_BENEFIT;

    const [productId] = getIdArrayOfProducts(benefit.products);
    const missingAmount = benefit.minAmount - (subtotal - discount);
    const isGranted = items.some(item => item.menuableId === productId && (item.discount ?? 0) > 0);
    return {
      missingAmount,
      productCanBePurchased: missingAmount > 0,
      product: menuList.find(({menuableId}) => menuableId === productId),
      showItemCart: !isGranted && showLoyalty,
    };
  },
);

export const isLevelGoldSelector = (state: RootState): boolean =>
  userSelector(state)?.loyaltyLevel === LOYALTY_LEVELS.GOLD;
