import type {StepSelection} from '../offer/types';

import {findRemainingProductInOffer, getGroupedOfferItems} from './helpers';
import {addCartItem} from './listOperations';
import {getLineDetails, takeUnits} from './takeUnits';
import type {CartItem, Compositions, OfferCompletion} from './types';

/** The cart with the proposed product and those it goes with as one combo. Undefined when any of them can't be found. */
export const completeCombo = (completion: OfferCompletion, lines: readonly CartItem[]): CartItem[] | undefined => {
  const {offer, usedGroups} = completion;
  const proposed = findRemainingProductInOffer(completion);
  const units = takeUnits(lines, usedGroups, (group, line) => Boolean(getGroupedOfferItems([group], line)));
  if (!proposed || !units) return undefined;

  const {menuableId, menuableType, offerGroupId, menuable} = proposed;
  const variantName = menuable.dropdownText || menuable.variantName;
  const fromCart = lines.flatMap((line): StepSelection[] => {
    if (!line.menuableId || !line.menuableType) return [];
    const product = {menuableId: line.menuableId, menuableType: line.menuableType, quantity: 1};
    // A combo's products are sent without a quantity, so each unit needs a group of its own.
    return usedGroups
      .filter((_group, index) => units.sources[index] === line)
      .map(({offerGroup}) => ({...getLineDetails(line), ...product, offerGroupId: offerGroup.id}));
  });

  const item: CartItem = {
    offerId: offer.id,
    offerType: 'Combo',
    groupProducts: [
      {menuableId, menuableType, offerGroupId, quantity: 1, name: menuable.name, variantName},
      ...fromCart,
    ],
    withLoyalty: false,
    quantity: 1,
  };
  // The products from the cart bring their own descriptions.
  const compositions = {[offerGroupId]: menuable} as Compositions;
  return addCartItem({item, compositions}, units.kept);
};
