import type {PizzaSection, SectionItem} from '@/store/pizza/types';

import {getSectionList, isStepComplete} from './rules';

const item = (id: number, fields: Partial<SectionItem> = {}): SectionItem => ({
  id,
  name: String(id),
  disabled: false,
  isDefaultIngredient: false,
  ...fields,
});

const section = (category: string, fields: Partial<PizzaSection> = {}): PizzaSection => ({
  id: 0,
  title: 'Title',
  category,
  items: [item(1), item(2)],
  multiOption: !category.startsWith('base'),
  categoryEnabled: true,
  tag: '',
  hasTag: true,
  limitFreeExtras: 0,
  ...fields,
});

describe('a section', () => {
  const switchedOff = section('meat', {categoryEnabled: false});

  it.each([
    ['a category that the offer switches off', switchedOff, {offerId: 1}, true],
    ['the same category outside the offer', switchedOff, {}, false],
    ['an offer that can’t be customized', section('meat'), {customizable: false}, true],
    ['the sauce of a pizza with a recipe', section('base_sauce'), {composition: {category: 'premium'}}, true],
    ['the sauce of a half with a recipe', section('base_sauce'), {specialtyCategory: 'pizza'}, true],
    ['the sauce of a composed pizza', section('base_sauce'), {composition: {category: 'byop'}}, false],
    ['a cheese that can’t be changed', section('base_cheese'), {composition: {unpermittedModifyCheese: true}}, true],
  ])('is disabled, and then untitled, or not: %s', (_name, shown, context, disabled) => {
    const title = disabled ? undefined : 'Title';
    expect(getSectionList(shown, {composition: {}, ...context})).toMatchObject({disabled, title});
  });

  it.each([section('shots'), section('meat', {items: [item(1, {unavailableForHalves: true})]})])(
    'of $category that can’t go on a half shows only without a side',
    shown => {
      expect(getSectionList(shown, {composition: {}, side: 'all'})).toBeUndefined();
      expect(getSectionList(shown, {composition: {}})).toBeDefined();
    },
  );

  it('doesn’t show an ingredient that has run out, on the other half either', () => {
    const composition = {defaultIngredients: {left: [item(1, {disabled: true}), item(2)]}};
    expect(getSectionList(section('meat'), {composition, side: 'right'})?.items).toEqual([item(2)]);
  });

  it.each([
    ['a half', {side: 'left'}, true],
    ['a composed pizza', {composition: {category: 'byop'}}, true],
    ['an offer’s specialty', {side: 'all', composition: {category: 'pizza'}}, false],
  ] as const)('keeps the recipe single, or not: %s', (_name, context, singleDefaults) => {
    expect(getSectionList(section('meat'), {composition: {}, ...context})).toMatchObject({singleDefaults});
  });

  it('doesn’t let the preselected sauce replace the one of a recipe', () => {
    const sauces = section('base_sauce', {items: [1, 2].map(id => item(id, {isDefaultIngredient: true}))});
    const composition = {category: 'pizza', ingredients: {base_sauce: [item(2)]}};
    expect(getSectionList(sauces, {composition})?.items.map(sauce => sauce.isDefaultIngredient)).toEqual([false, true]);
  });
});

describe('a step is complete', () => {
  const cola = {id: 1, name: 'Cola'};
  const wings = {id: 2, name: 'Alitas', sideCategory: 'sauce'};
  const offerStepItems = [cola, wings];
  const crust = [{id: 0, name: 'Fina', option: 'thin'}];

  it.each([
    ['not without a product', undefined, {offerStepItems}, false],
    ['with a product', undefined, {offerStepItems, selectedOfferStepItem: cola}, true],
    ['not without the product’s sauce', undefined, {offerStepItems, selectedOfferStepItem: wings}, false],
    ['with its sauce', undefined, {offerStepItems, selectedOfferStepItem: wings, selectedOfferStepSide: cola}, true],
    ['not without a pizza', undefined, {}, false],
    ['with a crust', {crust}, {}, true],
    ['not without the ingredients that it asks for', {crust}, {withIngredients: true}, false],
  ])('%s', (_name, composition, choices, expected) => {
    expect(isStepComplete(composition, choices)).toBe(expected);
  });
});
