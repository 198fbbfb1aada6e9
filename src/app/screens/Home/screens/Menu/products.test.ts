import '@/config/i18n';

import {menuItem, menuVariant} from '@test/menuRecords';

import {getPizzaDiscount, handleDiscountTagName, handlerIsFreeProduct} from './discounts';
import {getDefaultVariantWithPrice, getItemQuantity} from './products';

jest.mock('@/store/settings/flags', () => ({shouldShowLoyalty: () => true}));

const drink = (...variants: ReturnType<typeof menuVariant>[]) => menuItem(1, {}, {variants});
const pizza = (...variants: ReturnType<typeof menuVariant>[]) => menuItem(1, {}, {menuableType: 'Pizza', variants});
const medium = menuVariant(1, 7000, {size: 'medium', crust: 'thin'});
const family = menuVariant(2, 9000, {size: 'family', crust: 'traditional'});
const familyThin = menuVariant(3, 9500, {size: 'family', crust: 'thin'});

it.each([
  ['a drink without variants', drink(), 'Agregar por $ 1.500'],
  ['variants at one price', drink(menuVariant(1, 990), menuVariant(2, 990)), 'Agregar por $ 990'],
  ['variants at several prices', drink(menuVariant(1, 2490), menuVariant(2, 1990)), 'Agregar desde $ 1.990'],
  ['a hidden cheaper variant', drink(menuVariant(1, 2490), menuVariant(2, 10, {hidden: true})), 'Agregar por $ 2.490'],
  ['a pizza in the default size and crust', pizza(medium, family, familyThin), 'Familiar: $ 9.500'],
  ['a pizza without the default crust', pizza(medium, family), 'Familiar: $ 9.000'],
  ['a pizza without the default size', pizza(medium), 'Mediana: $ 7.000'],
  ['a promoted pizza', {...pizza(medium), crossSellingItem: {size: 'family', price: 5000}}, 'Familiar por $ 5.000'],
  ['a promoted drink', {...drink(), crossSellingItem: {price: 500}}, '$ 500'],
])('prices the card of %s', (_name, item, text) => {
  expect(getDefaultVariantWithPrice(item, 'family', 'thin')).toBe(text);
});

it.each([
  [[], 0],
  [[4, 5], 9],
  [[4, 5, 1], '+9'],
])('counts lines of %j units as %s', (quantities, counter) => {
  expect(getItemQuantity(quantities.map(quantity => ({quantity})))).toBe(counter);
});

it('advertises the best of a level’s discounts, and only a full one as free', () => {
  const products = [
    {id: 1, discount: 20},
    {id: 2, discount: 50},
    {id: 1, discount: 30, pizzaSize: 'family'},
  ];
  const {hasSeveralBenefits, discountProduct, pizzaSizeDiscount} = getPizzaDiscount(products, 1);

  expect(handleDiscountTagName(hasSeveralBenefits, discountProduct!.discount, pizzaSizeDiscount)).toBe('HASTA 30% OFF');
  expect(getPizzaDiscount(products, 3).discountTagActive).toBe(false);
  expect([100, 99].map(discount => handlerIsFreeProduct({discount, products}, 1))).toEqual([true, false]);
});
