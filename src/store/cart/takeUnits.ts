import type {StepSelection} from '../offer/types';

import {isRulePriced} from './identity';
import type {CartItem} from './types';

const isDiscounted = (line: CartItem) => Boolean(line.promoted) || isRulePriced(line);

/**
 * Takes one unit out of the cart for each wanted product, from a line at the usual price if there is one, and never
 * from a reward. `sources` holds the line that each unit came from. Undefined when the cart lacks one.
 */
export const takeUnits = <Wanted>(
  lines: readonly CartItem[],
  wanted: readonly Wanted[],
  fits: (product: Wanted, line: CartItem) => boolean,
) => {
  const sources: CartItem[] = [];
  const countTaken = (line: CartItem) => sources.filter(source => source === line).length;
  const countLeft = (line: CartItem) => (line.quantity ?? 1) - countTaken(line);

  for (const product of wanted) {
    const candidates = lines.filter(line => !line.withLoyalty && fits(product, line) && countLeft(line) > 0);
    const source = candidates.find(line => !isDiscounted(line)) ?? candidates[0];
    if (!source) return undefined;
    sources.push(source);
  }

  return {
    sources,
    /** The lines that gave units, each with the quantity it gave. */
    taken: lines.filter(countTaken).map(line => ({...line, quantity: countTaken(line)})),
    kept: lines.filter(countLeft).map(line => (countTaken(line) ? {...line, quantity: countLeft(line)} : line)),
  };
};

/** What a product keeps of its line when it moves into an offer: how the customer wants it made, and its description. */
export const getLineDetails = ({
  name,
  variantName,
  ingredients,
  halves,
  side,
}: CartItem = {}): Partial<StepSelection> => ({
  name,
  variantName,
  ingredients,
  halves,
  side,
  summary: [name, variantName].filter(Boolean).join(' '),
});
