import {productCategories} from '@/utils/products';

import type {CartItem} from '../cart/types';
import type {MenuItem, Product} from '../menu/types';

import {STEP} from './constants';
import type {Selections, StepSelection, SuggestedPromo} from './types';

/** A sauce of the menu: its entry and its product in one. */
export type Sauce = MenuItem & Product;

const NO_SELECTION: Partial<StepSelection> = {};

/** The selections as a cart line lists them. The keys are sorted as strings, so "Step10" comes before "Step2". */
export const orderSelectedOfferItems = (selections: Selections): StepSelection[] =>
  Object.entries(selections)
    .sort(([one], [other]) => (one < other ? -1 : 1))
    .map(([, selection]) => selection);

export const stepToIndex = (key: string): number => Number(key.slice(STEP.length));

export const getStepProduct = (selections: Selections, step: number): Partial<StepSelection> =>
  selections[STEP + step] ?? NO_SELECTION;

export const getSauces = (menuList: readonly MenuItem[]): Sauce[] =>
  menuList
    .filter(({menuable}) => menuable.category === productCategories.SAUCE)
    .map(entry => ({...entry, ...entry.menuable}));

/** What the promotion saves over buying its products one by one. */
export const getPriceDifference = (
  {matchedItems = [], discount, price}: SuggestedPromo,
  lines: readonly CartItem[],
): number => {
  let before = 0;
  let deltas = 0;
  for (const {menuableId, delta} of matchedItems) {
    // Each matched item is one unit, however many lines hold its product, and never a reward.
    before += lines.find(line => line.menuableId === menuableId && !line.withLoyalty)?.price ?? 0;
    deltas += delta ?? 0;
  }
  return discount && !price ? (before * discount) / 100 : before - (price?.cents ?? 0) / 100 - deltas;
};

export const getTotalOfferSavings = (lines: readonly (CartItem | null | undefined)[]): number =>
  lines.reduce((total, line) => total + (line?.offerId ? (line.priceSaved ?? 0) : 0), 0);
