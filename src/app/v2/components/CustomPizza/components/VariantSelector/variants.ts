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

/** The keys of sizes or crusts, or ingredients. Without a list everything is enabled. */
export type EnabledVariants = readonly (string | Pick<Variant, 'id' | 'category'>)[];

export const isItemDisabled = (enabled: EnabledVariants | undefined, {id, category, option}: Variant): boolean =>
  enabled?.every(entry => {
    if (!category) return entry !== option;
    return typeof entry === 'string' || entry.category !== category || entry.id !== id;
  }) ?? false;

export const getVariantTitle = ({name, priceModifier}: Variant) => (priceModifier ? `+ ${name}` : name);

export const getPriceLine = ({delta, price}: Variant): string | undefined => {
  if (!delta) return price ? formatMoney(price) : undefined;
  if (price) return undefined;
  return delta > 0 ? formatDelta(delta) : formatMoney(delta);
};
