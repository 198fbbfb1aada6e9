import '@/config/i18n';

import {added, giftCard, halves, HAM, offer, ONION, pizza, product} from '@test/cartLines';

import type {MenuItem} from '../menu/types';
import type {RootState} from '../types';

import {itemsSerializer, menuItemToCartItem} from './conversions';
import {getOptimizedItemsData} from './helpers';
import {buildOfferName, buildVariantName} from './names';
import {normalizeOptimizeResponse} from './normalisers';
import {buildShoppingCartObject} from './request';
import {
  alcoholSelector,
  cartItemSelector,
  cartOfferItemSelector,
  extraSauceSelector,
  isDigitalDispatchSelector,
} from './selectors';
import type {CartItem, RawOptimizedPrices, Sellable} from './types';

const entry = (menuableId: number, menuable: MenuItem['menuable'], details?: Partial<MenuItem>): MenuItem => ({
  id: menuableId + 1000,
  menuableId,
  menuableType: 'Complement',
  price: 4,
  menuable,
  ...details,
});
const BOTTLE = {
  id: 7,
  name: 'Botella',
  menuableId: 2202,
  menuableType: 'ComplementVariant',
  price: 2,
  priceCurrency: 'CLP',
} as const;
const CHOSEN = {variants: [BOTTLE], selectedVariantId: BOTTLE.id};

it.each<[string, Sellable, CartItem]>([
  [
    'the chosen variant',
    {...entry(220, {name: 'Cola', category: 'drink'}, CHOSEN), quantity: 3},
    {
      menuableId: 2202,
      menuableType: 'ComplementVariant',
      productMenuableId: 220,
      name: 'Cola',
      variantName: 'Cola',
      category: 'drink',
      price: 2,
      quantity: 3,
    },
  ],
  [
    'the product itself when its variants are sides',
    entry(211, {name: 'Alitas', dropdownText: '6 unidades', sideCategory: 'sauce'}, CHOSEN),
    product(211, {
      productMenuableId: 211,
      name: 'Alitas',
      variantName: '6 unidades',
      price: 4,
      side: {menuableId: 2202, menuableType: 'ComplementVariant', name: 'Botella'},
    }),
  ],
  [
    'what the back end promotes',
    {
      ...entry(220, {}, CHOSEN),
      isPromotedProduct: true,
      crossSellingItem: {id: 1, menuable_id: 2201, menuable_type: 'ComplementVariant'},
    },
    product(2201, {menuableType: 'ComplementVariant', price: 4, promoted: true}),
  ],
  [
    'a priced line without its old price',
    product(221, {quantity: 2, total: 9, ruleId: 601}),
    product(221, {quantity: 2}),
  ],
])('sells %s', (_case, item, line) => {
  expect(menuItemToCartItem(item)).toEqual(line);
});

it('sends only what the back end takes, with whole-pizza changes on both halves', () => {
  const side = {menuableId: 240, menuableType: 'Complement', name: 'Pesto', price: 1} as const;
  const items = itemsSerializer([
    pizza(1101, {...halves([added(HAM)]), ingredients: [added(ONION)], variantName: 'Mediana', total: 9}),
    product(230, {ruleId: 1, appliedPromos: [{type: 'Rule', id: 601}], withLoyalty: true}),
    offer(501, product(211, {side, total: 4})),
    {...giftCard(1), withLoyalty: false},
  ]);
  const half = {menuable_id: 1101, menuable_type: 'PizzaVariant'};
  const complement = {menuable_type: 'Complement', quantity: 1};
  const {isGiftCard: _flag, giftCardId: _id, ...gift} = giftCard(1);

  expect(buildShoppingCartObject({items, storeId: 11, dispatchMethod: 'fornocar', coupon: ''})).toEqual({
    with_loyalties: true,
    shopping_cart: {
      store_id: 11,
      dispatch_method: 'in_store',
      items: [
        {
          ...half,
          quantity: 1,
          halves: {
            left: {...half, ingredients: [added(HAM), added(ONION)]},
            right: {...half, ingredients: [added(ONION)]},
          },
        },
        {...complement, menuable_id: 230, rule_id: 601, with_loyalty: true},
        {
          offer_id: 501,
          offer_type: 'Combo',
          quantity: 1,
          group_products: [
            {
              ...complement,
              menuable_id: 211,
              offer_group_id: 5011,
              side: {menuable_id: 240, menuable_type: 'Complement', name: 'Pesto'},
            },
          ],
        },
        gift,
      ],
    },
  });
});

it('describes a pizza, and an offer by its products', () => {
  const ingredients = {
    vegetable: [{id: 3, name: 'Cebolla', side: 'all' as const}],
    meat: [
      {id: 1, name: 'Pepperoni', side: 'all' as const, quantity: 2},
      {id: 2, name: 'Jamón', side: 'left' as const},
    ],
  };
  expect(buildVariantName({size: 'medium', crust: 'traditional', ingredients})).toBe(
    'Mediana, Tradicional.\nPepperoni x2, Cebolla.\nMitad 1: Jamón',
  );
  expect(buildVariantName({size: 'medium'})).toBe('');

  const napolitana = pizza(1101, {name: 'Napolitana', size: 'medium', crust: 'traditional'});
  const {groupProducts} = offer(501, napolitana, product(220, {name: 'Cola', variantName: 'Lata'}));
  expect(buildOfferName(groupProducts)).toBe('Napolitana Mediana, Tradicional\n\nCola Lata');
});

it("merges the optimizer's equal lines, but not its gift cards, and tells what is saved", () => {
  const current = [pizza(1101, {name: 'Napolitana', variantName: 'Mediana', quantity: 2}), giftCard(1), giftCard(2)];
  const combo = {
    offer_id: 501,
    offer_type: 'Combo',
    quantity: 1,
    total: 8,
    subtotal: 8,
    discount: 0,
    group_products: [],
  };
  const gift = {amount: 20, receiver: giftCard(1).receiver};
  const optimized = normalizeOptimizeResponse(
    {total: 56, items: [combo, gift, combo, gift]} as unknown as RawOptimizedPrices,
    current,
  );

  expect(optimized).toMatchObject({quantity: 4, items: [{quantity: 2, total: 16}, {giftCardId: 1}, {giftCardId: 2}]});
  expect(getOptimizedItemsData({items: current, total: 60}, optimized, [{menuableId: 1101}, {menuableId: 9}])).toEqual({
    savedCash: 4,
    price: 16,
    itemsNames: 'Napolitana mediana',
  });
});

describe('the selectors', () => {
  const COLA = entry(220, {}, CHOSEN);
  const stateOf = (items: CartItem[], menuList: MenuItem[] = []) =>
    ({cart: {prices: {items}}, menu: {menuList}, settings: {settings: {maxAlcoholItems: 3}}}) as RootState;
  const positions = (lines: {cartIndex: number}[]) => lines.map(({cartIndex}) => cartIndex);

  it("find a card's lines with their positions, leaving out rewards", () => {
    const bottle = product(2202, {productMenuableId: 220});
    const state = stateOf([
      {...bottle, withLoyalty: true},
      bottle,
      product(211, {side: BOTTLE}),
      product(211),
      offer(502),
    ]);
    expect(positions(cartItemSelector(state, {item: COLA}))).toEqual([1]);
    expect(positions(cartItemSelector(state, {item: entry(211, {})}))).toEqual([3]);
    expect(positions(cartOfferItemSelector(state, {item: {id: 501, variants: [{id: 501}, {id: 502}]}}))).toEqual([4]);
    expect(cartOfferItemSelector(state, {item: {id: 502, variants: [{id: 501}]}})).toEqual([]);
  });

  it("don't re-render a card when only other lines change", () => {
    expect(cartItemSelector(stateOf([product(1)]), {item: COLA})).toBe(cartItemSelector(stateOf([]), {item: COLA}));
  });

  it.each([
    [[], false],
    [[giftCard(1)], true],
    [[giftCard(1), pizza(1101)], false],
  ])('call only a cart of gift cards digital (%#)', (lines, isDigital) => {
    expect(isDigitalDispatchSelector(stateOf(lines))).toBe(isDigital);
  });

  it('show the garlic sauce only where it is sold', () => {
    const lines = [giftCard(1), product(242, {quantity: 2, total: 1})];
    expect(extraSauceSelector(stateOf(lines))).toEqual({isVisible: false, quantity: 0, total: 0});
    expect(extraSauceSelector(stateOf(lines, [entry(242, {garlicSauce: true})]))).toMatchObject({
      menuableId: 242,
      isVisible: true,
      quantity: 2,
      total: 1,
    });
  });

  it('count alcohol towards the limit, also when it is sold by variant', () => {
    const menu = [entry(222, {isAlcohol: true}), entry(226, {isAlcohol: true}, CHOSEN), entry(221, {})];
    const lines = [product(222, {quantity: 2}), product(221)];
    expect(alcoholSelector(stateOf(lines, menu))).toMatchObject({currentAlcoholQuantity: 2, limitExceeded: false});
    expect(alcoholSelector(stateOf([...lines, {...BOTTLE, quantity: 1}], menu)).limitExceeded).toBe(true);
  });
});
