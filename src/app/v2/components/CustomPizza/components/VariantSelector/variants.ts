import {formatDelta, formatMoney} from '@/utils/format';

/** A size, a crust, or an ingredient of a single-choice category. */
export interface Variant {
  id: number;
  name: string;
  option?: string;
  category?: string;
  delta?: number;
  /** Shown in place of a difference. */
  price?: number;
  priceModifier?: boolean;
  disabled?: boolean;
}

export const getVariantTitle = ({name, priceModifier}: Variant) => (priceModifier ? `+ ${name}` : name);

export const getPriceLine = ({delta, price}: Variant): string | undefined => {
  if (!delta) return price ? formatMoney(price) : undefined;
  if (price) return undefined;
  return delta > 0 ? formatDelta(delta) : formatMoney(delta);
};
