import type {User} from '../auth/types';
import type {CartItem, Prices} from '../cart/types';
import type {RootState} from '../types';

import {codeIsGiftcard, getGTMUseGiftCardEventData} from './giftCards';
import {calculateClosestToRedeem} from './points';
import {getLoyaltyLevelsProgress} from './rules';
import {
  benefitMinAmountOnCartSelector,
  freeExtraBenefitSelector,
  getDiscountProductPizzaSelector,
  pointsMultiplierProductsSelector,
  userLoyaltyLevelSelector,
  userLoyaltyMenuCardSelector,
} from './selectors';
import type {LoyaltyBenefit} from './types';

const benefit = (terms: Partial<LoyaltyBenefit>): LoyaltyBenefit => ({
  name: '',
  description: '',
  category: '',
  ...terms,
});

const BENEFITS = [
  benefit({category: 'pizza', discount: 20, pizzaSize: 'family', products: [{id: 1}]}),
  benefit({category: 'pizza', discount: 50, birthdate: true, products: [{id: 2}]}),
  benefit({category: 'pizza', discount: 30, anniversary: true, enabledToday: true, products: [{id: 3}]}),
  benefit({category: 'pizza', discount: 100, minAmount: 30, products: [{id: 4}]}),
  benefit({category: 'extra', discount: 100, products: [{id: 5}], freeDeliveryDays: []}),
  benefit({freeDeliveryDays: ['saturday', 'sunday']}),
  benefit({freeDeliveryDays: ['monday']}),
];
const LEVELS = [0, 0, 100, 300].map((minPoints, level) => ({id: level, level, minPoints, loyaltyBenefits: BENEFITS}));

const stateOf = (user: Partial<User> | null, prices: Partial<Prices> = {}) =>
  ({
    auth: {currentUser: user},
    cart: {prices: {items: [], appliedPromos: [], subtotal: 0, discount: 0, total: 0, ...prices}},
    loyalties: {loyaltyLevels: LEVELS},
    menu: {menuList: [{menuableId: 4}]},
    settings: {orderSettings: {pointsConvertFactor: 10}, remoteConfigValues: {showLoyalty: true}},
  }) as unknown as RootState;

const GOLD = {loyaltyLevel: 3};

it.each([
  [[100, 300, 500], 250, 300],
  [[100, 300, 500], 300, 500],
  [[100, 300, 500], 600, 500],
  [[500, 100, 300], 200, 500],
  [[0, 100], 0, 0],
  [[], 50, undefined],
])('of rewards costing %j, a customer with %i points is closest to %s', (costs, points, closest) => {
  expect(
    calculateClosestToRedeem(
      costs.map(cost => ({points: cost})),
      points,
    )?.points,
  ).toBe(closest);
});

it.each([
  [0, {2: 0, 3: 0}],
  [100, {2: 100, 3: 0}],
  [150, {2: 100, 3: 25}],
  [900, {2: 100, 3: 100}],
])('%i experience points are a progress of %j', (experience, progress) => {
  expect(getLoyaltyLevelsProgress(LEVELS, experience)).toEqual(progress);
});

it('keeps the top level as the next one, and invents no dates', () => {
  expect(userLoyaltyLevelSelector(stateOf(GOLD))).toMatchObject({
    nextLevel: {level: 3},
    registerDate: '',
    lastPurchaseDate: '',
  });
});

describe('the points of an order', () => {
  const double = {total: 10, loyaltyMultiplier: 2};
  const plain = {total: 5, loyaltyMultiplier: 1};
  const coupon = {id: 1, type: 'Offer', appliedCoupon: {id: 1, code: 'A', value: 3}} as const;

  it.each<[string, CartItem[], Prices['appliedPromos'], number]>([
    ['no product multiplies them', [plain], [coupon], 120],
    ['a coupon is applied', [double, plain], [coupon], 220],
    ['an offer has no coupon', [double, plain], [{id: 2, type: 'Combo'}], 250],
    ['a gift card is bought', [double, {...double, isGiftCard: true}], [], 200],
  ])('when %s', (_case, items, appliedPromos, totalWithMultiply) => {
    const state = stateOf(GOLD, {items, appliedPromos, total: 12.09});
    expect(pointsMultiplierProductsSelector(state)).toEqual({totalNoMultiply: 120, totalWithMultiply});
  });
});

describe("a level's benefits", () => {
  afterEach(() => jest.useRealTimers());

  it('discount the pizzas that apply today and need no minimum amount', () => {
    expect(getDiscountProductPizzaSelector(stateOf(GOLD))).toEqual([
      {id: 1, discount: 20, pizzaSize: 'family'},
      {id: 3, discount: 30},
    ]);
  });

  it('offer the free extra until it is in the cart, unaffected by other lines', () => {
    const offered = freeExtraBenefitSelector(stateOf(GOLD));
    expect(offered).toEqual({discount: 100, products: [{id: 5}]});
    expect(freeExtraBenefitSelector(stateOf(GOLD, {items: [{menuableId: 9}]}))).toBe(offered);
    expect(freeExtraBenefitSelector(stateOf(GOLD, {items: [{menuableId: 5}]})).products).toEqual([]);
  });

  it('say how much is missing for a gift, until it is granted', () => {
    expect(benefitMinAmountOnCartSelector(stateOf(GOLD, {subtotal: 25, discount: 5}))).toEqual({
      missingAmount: 10,
      productCanBePurchased: true,
      product: {menuableId: 4},
      showItemCart: true,
    });
    const granted = stateOf(GOLD, {subtotal: 40, items: [{menuableId: 4, discount: 8}]});
    expect(benefitMinAmountOnCartSelector(granted)).toMatchObject({productCanBePurchased: false, showItemCart: false});
  });

  it('are not granted at the guest level', () => {
    const state = stateOf({loyaltyLevel: 0});
    expect(getDiscountProductPizzaSelector(state)).toEqual([]);
    expect(freeExtraBenefitSelector(state).products).toEqual([]);
    expect(benefitMinAmountOnCartSelector(state)).toEqual({});
  });

  it.each([
    ['Sunday', 2, GOLD, 'FREE_DELIVERY'],
    ['Monday', 3, GOLD, null],
    ['Monday', 3, null, 'GUEST_FORNO_POINTS'],
  ])('on %s, June %i, give %j the menu card %s', (_day, date, user, card) => {
    jest.useFakeTimers({now: new Date(2024, 5, date, 12)});
    expect(userLoyaltyMenuCardSelector(stateOf(user))).toBe(card);
  });
});

it('takes only a code that begins with a capital GF for a gift card', () => {
  expect(['GF123', 'gf123', 'AGF1', '', null].filter(codeIsGiftcard)).toEqual(['GF123']);
});

it.each([
  ['all of it', 900, {total: 0}, 900],
  ['a part of a delivered order', 500, {delivery: 150, total: 550}, 500],
  ['all but the delivery', 2000, {delivery: 150, total: 150}, 900],
  ['the taxes too', 2000, {appliedTaxes: [{description: 'ITBMS', value: 7, charge: 63}], total: 0}, 900],
  ['what a coupon left', 2000, {discount: 200, total: 0}, 700],
])(
  'reports of the products that a gift card paid %s, without giving its code away',
  (_case, balance, changes, paid) => {
    const prices = {subtotal: 900, discount: 0, giftCard: {code: 'GF7K2M9X4Q', amount: balance}, ...changes};
    expect(getGTMUseGiftCardEventData(prices)).toEqual({
      amountGiftCard: paid,
      paymentGiftCard: prices.total === 0,
      idGiftCard: 'GF*9X4Q',
    });
  },
);
