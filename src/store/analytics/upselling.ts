import {getPizzaVariantText} from '@/utils/products';

import type {CartItem, UpsellingVariant} from '../cart/types';

type Upgrade = Pick<UpsellingVariant, 'crust' | 'size'> | null | undefined;

/** What an upgrade changes: the crust, or else the size. */
export const getOption = (upgrade: Upgrade) => upgrade?.crust || upgrade?.size;

export const getVariantLabel = (upgrade: Upgrade): string => getPizzaVariantText(getOption(upgrade));

const describeUpgrade = (line: CartItem, upgrade: UpsellingVariant | null | undefined, unitPrice: number) => ({
  date: new Date().toISOString(),
  productId: line.menuableId,
  productName: line.name,
  productDescription: line.description,
  upgradeId: upgrade?.menuableId,
  upgradeDescription: getVariantLabel(upgrade),
  upgradePrice: (line.quantity ?? 1) * unitPrice,
});

export const getGTMUpsellingEventData = (line: CartItem) =>
  describeUpgrade(line, line.upsellingVariant, line.upsellingVariant?.deltaPrice ?? 0);

/** Reports the same price as the upgrade did; the undo step holds it negated. */
export const getGTMUpsellingRemovedEventData = (line: CartItem) => {
  const {variant, undo} = line.upsellingVariantUndo || {};
  return describeUpgrade(line, variant, 0 - (undo?.deltaPrice ?? 0));
};
