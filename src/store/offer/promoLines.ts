import {isSameProduct} from '../cart/helpers';
import {isSameCartItem} from '../cart/identity';
import {buildOfferName} from '../cart/names';
import {getLineDetails, takeUnits} from '../cart/takeUnits';
import type {CartItem} from '../cart/types';

import {isPromoFromPromoSelling} from './promoFinders';
import type {SuggestedPromo} from './types';

type Lines = readonly CartItem[];

/** An applied promotion hides the suggested ones. */
export const mergePromos = (applied: SuggestedPromo | undefined, suggestions: SuggestedPromo[] = []) =>
  applied ? [applied] : suggestions;

export const hasCheckedPromos = (promotions: readonly SuggestedPromo[]) => promotions.some(({checked}) => checked);

/** The promotion filled with the cart's products, the lines that it takes, and the cart with it. Undefined if one is missing. */
export const selectPromo = ({id, offerType, name, saving, matchedItems = []}: SuggestedPromo, lines: Lines) => {
  const units = takeUnits(lines, matchedItems, isSameProduct);
  if (!units) return undefined;
  const groupProducts = matchedItems.map(({menuableType, menuableId, offerGroupId, delta}, index) => ({
    ...getLineDetails(units.sources[index]),
    menuableType,
    menuableId,
    offerGroupId,
    delta,
  }));
  const selection: SuggestedPromo = {offerId: id, offerType, name, groupProducts, saving, checked: true};
  const line = {offerId: id, offerType, groupProducts, variantName: buildOfferName(groupProducts), quantity: 1};
  return {selection, replaced: units.taken, lines: [line, ...units.kept]};
};

const addUnits = (lines: Lines, position: number, units: number) =>
  lines
    .map((line, index) => (index === position ? {...line, quantity: (line.quantity ?? 1) + units} : line))
    .filter(({quantity}) => quantity !== 0);

const giveBack = (lines: Lines, taken: CartItem) => {
  const position = lines.findIndex(line => isSameCartItem(line, taken) && !line.promoted === !taken.promoted);
  return position < 0 ? [...lines, taken] : addUnits(lines, position, taken.quantity ?? 1);
};

/** The cart without the promotion. The units that it took return to their lines, or to the end if those are gone. */
export const itemsToKeepOnCart = (applied: SuggestedPromo, lines: Lines, replaced: Lines = []): CartItem[] => {
  const position = lines.findIndex(line => isPromoFromPromoSelling(applied, line));
  return replaced.reduce(giveBack, addUnits(lines, position, -1));
};
