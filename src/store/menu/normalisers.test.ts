import {inCountry} from '@test/inCountry';

import type {RawMenuItem} from './types';

/** The menu as a build of the country shows it. */
const normalize = (country: string, records: RawMenuItem[]) =>
  inCountry(country, () => {
    const {addTexts} = require('@/config/texts/translator') as typeof import('@/config/texts/translator');
    addTexts({'app:medium': 'Mediana', 'app:thin': 'Delgada'});
    return (require('./normalisers') as typeof import('./normalisers')).normalizeMenuList(records);
  });

const variant = (id: number, menuable: object) => ({
  id,
  menuable_id: id,
  menuable_type: 'PizzaVariant' as const,
  price: 9,
  price_currency: 'EUR',
  menuable,
});

const item = (id: number, menuable: object, more: Partial<RawMenuItem> = {}): RawMenuItem => ({
  id,
  menuable_id: id,
  menuable_type: 'Complement',
  price: id,
  price_currency: 'EUR',
  menuable,
  ...more,
});

const side = item(
  1,
  {name: 'Palitos', dropdown_text: 'Con salsa', category: 'side', side_category: 'sauce'},
  {variants: [variant(11, {name: 'Seis'}), variant(12, {name: 'Doce'})]},
);
const sauces = [item(2, {name: 'Ajo', category: 'sauce'}), item(3, {name: 'Barbacoa', category: 'sauce'})];

it('offers a side’s own variants in Chile and its sauces elsewhere, at the price of the side', () => {
  expect(normalize('cl', [side, ...sauces])[0]).toMatchObject({
    variants: [{name: 'Seis'}, {name: 'Doce'}],
    selectedVariantId: 11,
  });
  expect(normalize('es', [side, ...sauces])[0]).toMatchObject({
    variants: [
      {id: 2, name: 'Con salsa - Ajo', menuableId: 2, price: 1},
      {id: 3, name: 'Con salsa - Barbacoa', menuableId: 3, price: 1},
    ],
    selectedVariantId: 2,
  });
  expect(normalize('es', [side])[0]).toMatchObject({
    variants: [{id: 1, name: 'Con salsa', menuable: {name: 'Palitos'}}],
  });
});

it('names a pizza’s variants by size and crust, and leaves out those without a name', () => {
  const pizza = item(
    5,
    {name: 'Napolitana', category: 'specialty'},
    {variants: [variant(51, {size: 'medium'}), variant(52, {size: 'medium', crust: 'thin'})]},
  );
  expect(normalize('cl', [pizza])[0]).toMatchObject({variants: [{name: 'Mediana - Delgada'}], selectedVariantId: 52});
});
