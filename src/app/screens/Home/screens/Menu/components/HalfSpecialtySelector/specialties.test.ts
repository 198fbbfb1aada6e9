import type {MenuItem} from '@/store/menu/types';

import {getSpecialties} from './specialties';

const pizza = (
  id: number,
  name: string,
  {category = 'pizza', size = 'family', ...flags}: Record<string, unknown> = {},
) =>
  ({
    menuable: {id, name, category, unavailableForHalves: flags.unavailableForHalves},
    ingredientsDisabled: flags.ingredientsDisabled,
    variants: [{menuable: {productId: id, size, crust: 'thin', hidden: flags.hidden}}],
  }) as MenuItem;

const menu = [
  pizza(1, 'Pepperoni'),
  pizza(2, 'Trufa', {category: 'premium'}),
  pizza(3, 'Arma tu pizza', {category: 'byop'}),
  pizza(4, 'Mitades', {category: 'by_halves'}),
  pizza(5, 'Only small', {size: 'personal'}),
  pizza(6, 'Only whole', {unavailableForHalves: true}),
  pizza(7, 'Sold out', {ingredientsDisabled: true}),
  pizza(8, 'Hidden size', {hidden: true}),
];
const base = {size: [{id: 0, name: '', option: 'family'}], crust: [{id: 0, name: '', option: 'thin'}]};

it.each([
  ['both halves are empty', {}, ['Arma tu pizza', 'Pepperoni', 'Trufa'], 'Arma tu pizza'],
  ['the other half is a specialty', {leftHalfId: 2, rightHalfId: 1}, ['Arma tu pizza', 'Trufa'], 'Trufa'],
  ['the other half is composed', {rightHalfId: 3}, ['Arma tu pizza', 'Pepperoni', 'Trufa'], 'Arma tu pizza'],
  ['its pizza lacks the size', {leftHalfId: 5}, ['Arma tu pizza', 'Pepperoni', 'Trufa'], 'Arma tu pizza'],
  ['both hold the same pizza', {leftHalfId: 1, rightHalfId: 1}, ['Arma tu pizza', 'Pepperoni', 'Trufa'], 'Pepperoni'],
])('lists the choices for a half when %s', (_name, halves, names, selected) => {
  const {pizzasForHalves, selectedHalfPizza} = getSpecialties(menu, {...base, ...halves}, 'left');
  expect(pizzasForHalves.map(({name}) => name)).toEqual(names);
  expect(selectedHalfPizza?.name).toBe(selected);
});

it('lets a half have a specialty where one’s own creation isn’t sold whole', () => {
  const {pizzasForHalves, selectedHalfPizza} = getSpecialties(
    [pizza(1, 'Pepperoni'), pizza(3, 'Arma tu pizza', {category: 'byop', hidden: true})],
    base,
    'left',
  );
  expect(pizzasForHalves).toHaveLength(2);
  expect(selectedHalfPizza?.name).toBe('Arma tu pizza');
});
