import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {isChile} from '@/config/country';
import {getVariantLabel} from '@/store/analytics/upselling';
import type {CartItem, UpsellingVariant} from '@/store/cart/types';
import type {StepSelection} from '@/store/offer/types';
import {crusts} from '@/utils/products';

type UndoRecord = NonNullable<CartItem['upsellingVariantUndo']>;

/** What a press applies, and what the banner describes. Once taken, a press applies the way back. */
export const getUpsell = ({upsellingVariant, upsellingVariantUndo: record}: CartItem) => {
  if (record && record.undo) return {isTaken: true, applied: record.undo, described: record.variant};
  return upsellingVariant ? {isTaken: false, applied: upsellingVariant, described: upsellingVariant} : undefined;
};

const getOffered = (line: CartItem) => (getUpsell(line)?.isTaken ? undefined : line.upsellingVariant);

/** The combo's pizza that the variant replaces. The step counts too: a combo can hold the same pizza twice. */
export const getSelectedProduct = (
  groupProducts: readonly StepSelection[] | undefined,
  {groupProduct, menuableId}: UpsellingVariant,
): StepSelection | undefined => {
  const candidates = groupProducts?.filter(product =>
    [groupProduct?.menuableId, menuableId].includes(product.menuableId),
  );
  return candidates?.find(({offerGroupId}) => offerGroupId === groupProduct?.offerGroupId) ?? candidates?.[0];
};

const reverse = (variant: UpsellingVariant, former?: Pick<CartItem, 'size' | 'crust'>): UpsellingVariant => ({
  deltaPrice: -(variant.deltaPrice ?? 0),
  size: (variant.size && former?.size) || false,
  crust: (variant.crust && former?.crust) || false,
});

/** The record that the rebuilt pizza carries; false when the press undoes the upgrade. */
export const getUpselingVariantUndo = (line: CartItem): UndoRecord => {
  const variant = getOffered(line);
  return !!variant && {variant, undo: {...variant, ...reverse(variant, line), menuableId: line.menuableId}};
};

export const getComboUpselingVariantUndo = (line: CartItem): UndoRecord => {
  const variant = getOffered(line);
  if (!variant) return false;
  const {menuableId, offerGroupId, groupProduct} = variant;
  const replaced = getSelectedProduct(line.groupProducts, variant);
  return {variant, undo: {...reverse(variant, replaced), ...groupProduct, groupProduct: {menuableId, offerGroupId}}};
};

// Each pair is the offer, then its confirmation. Only Chile's stuffed crust has texts of its own.
const LABELS = {
  pizza: {
    size: [strings.UPSELLING_PIZZA_SIZE, strings.UPSELLING_PIZZA_SIZE_SELECTED],
    crust: [strings.UPSELLING_PIZZA_CRUST, strings.UPSELLING_PIZZA_CRUST_SELECTED],
    stuffed: [strings.UPSELLING_PIZZA_STUFFED, strings.UPSELLING_PIZZA_STUFFED_SELECTED],
  },
  combo: {
    size: [strings.UPSELLING_COMBO_SIZE, strings.UPSELLING_COMBO_SIZE_SELECTED],
    crust: [strings.UPSELLING_COMBO_CRUST, strings.UPSELLING_COMBO_CRUST_SELECTED],
    stuffed: [strings.UPSELLING_COMBO_STUFFED, strings.UPSELLING_COMBO_STUFFED_SELECTED],
  },
};

export const getUpsellingLabel = (line: CartItem): string => {
  const upsell = getUpsell(line);
  if (!upsell) return '';
  const {isTaken, applied, described} = upsell;
  const {size, crust, stuffed} = line.groupProducts ? LABELS.combo : LABELS.pizza;
  const plain = applied.size ? size : crust;
  const [offered, taken] = isChile && described.crust === crusts.STUFFED ? stuffed : plain;
  const name = getSelectedProduct(line.groupProducts, applied)?.name ?? line.name ?? '';
  return (isTaken ? taken : offered)?.(getVariantLabel(described), name) ?? '';
};
