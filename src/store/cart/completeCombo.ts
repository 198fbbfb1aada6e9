import type {StepSelection} from '../offer/types';

import {findRemainingProductInOffer, getGroupedOfferItems} from './helpers';
import {addCartItem} from './listOperations';
import {buildOfferName} from './names';
import {getLineDetails, takeUnits} from './takeUnits';
import type {CartItem, OfferCompletion} from './types';

/** The cart with the proposed product and those it goes with as one combo. Undefined when any of them can't be found. */
export const completeCombo = (completion: OfferCompletion, lines: readonly CartItem[]): CartItem[] | undefined => {
  const {offer, usedGroups} = completion;
  const proposed = findRemainingProductInOffer(completion);
  const units = takeUnits(lines, usedGroups, (group, line) => Boolean(getGroupedOfferItems([group], line)));
  if (!proposed || !units) return undefined;

  const {menuableId, menuableType, offerGroupId, menuable} = proposed;
  const {name, size, crust} = menuable;
  const variantName = menuable.dropdownText || menuable.variantName;
  const fromCart = lines.flatMap((line): StepSelection[] => {
    if (!line.menuableId || !line.menuableType) return [];
    const product = {menuableId: line.menuableId, menuableType: line.menuableType, quantity: 1};
    // A combo's products are sent without a quantity, so each unit needs a group of its own.
    return usedGroups
      .filter((_group, index) => units.sources[index] === line)
      .map(({offerGroup}) => ({...getLineDetails(line), ...product, offerGroupId: offerGroup.id}));
  });

  // The products from the cart bring their own descriptions.
  const groupProducts = [
    {menuableId, menuableType, offerGroupId, quantity: 1, name, size, crust, variantName},
    ...fromCart,
  ];
  const item: CartItem = {
    offerId: offer.id,
    offerType: 'Combo',
    groupProducts,
    variantName: buildOfferName(groupProducts),
    withLoyalty: false,
    quantity: 1,
  };
  return addCartItem({item}, units.kept);
};
