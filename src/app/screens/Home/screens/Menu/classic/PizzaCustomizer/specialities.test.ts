import type {MenuItem} from '@/store/menu/types';
import type {OfferProduct} from '@/store/offer/types';

import {getSelectedSpecialty} from '../../components/HalfSpecialtySelector/specialties';

import {getHalfSpecialities, getOfferSpecialities, getSpecialityLabel} from './specialities';

it('offers each pizza of a step once, at its lowest surcharge', () => {
  const product = (productId: number, name: string, delta: number, category = 'pizza') =>
    ({delta, menuable: {productId, name, category}}) as OfferProduct;
  const products = [
    product(1, 'Diabla', 2000),
    product(2, 'Clásica', 500),
    product(3, 'Mitades', 0, 'by_halves'),
    product(2, 'Clásica', 0),
  ];
  expect(getOfferSpecialities(products).map(getSpecialityLabel)).toEqual([
    'Clásica',
    expect.stringMatching(/^Diabla {3}\| {3}\+ {2}\$\s2\.000$/),
  ]);
});

describe('a half', () => {
  const pizza = (productId: number, category: string, {size = 'medium', unavailableForHalves = false} = {}) =>
    ({
      menuableType: 'Pizza',
      menuable: {id: productId, category, unavailableForHalves},
      variants: [{menuable: {productId, size, crust: 'thin'}}],
    }) as MenuItem;
  const menu = [
    pizza(1, 'premium'),
    pizza(2, 'by_halves'),
    pizza(3, 'pizza', {size: 'large'}),
    pizza(4, 'pizza', {unavailableForHalves: true}),
    pizza(5, 'byop'),
  ];
  const base = {size: [{id: 0, name: '', option: 'medium'}], crust: [{id: 0, name: '', option: 'thin'}]};

  it.each([
    ['starts on the composed pizza, and offers only what fits', null, [5, 1], 5],
    ['names the pizza that it holds, even one that can no longer be chosen', 4, [5, 1, 4], 4],
  ])('%s', (_name, ownId, offered, selected) => {
    const specialities = getHalfSpecialities(menu, base, ownId);
    expect(specialities.map(({id}) => id)).toEqual(offered);
    expect(getSelectedSpecialty(specialities, ownId)?.id).toBe(selected);
  });
});
