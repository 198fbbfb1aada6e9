import {TIP_TYPES, type TipPreset} from '@/config/country';
import {DECIMALS, formatMoney, formatPercentage, removeAllWhiteSpace} from '@/utils/format';

import {strings} from '../../screens/Home/screens/Cart/components/AddTip/texts';

export interface PresetTip {
  id: string;
  type: typeof TIP_TYPES.PERCENTAGE | typeof TIP_TYPES.AMOUNT;
  value: number;
  /** The tip that it comes to. */
  amount: number;
}

export type TipChoice = PresetTip | {id: string; type: typeof TIP_TYPES.INPUT};

export const formatTip = (amount: number): string => removeAllWhiteSpace(formatMoney(amount));

/** A label of two words on two lines, which keeps its button narrow. */
export const stackWords = (label: string): string => label.replace(' ', '\n');

/** Tips are whole money units, also where prices have cents. */
export const calculateTip = (subtotal: number, percentage: number): number =>
  Math.trunc((subtotal * percentage) / 100) || 0;

/** The whole number that the text starts with. */
export const parseTip = (text: string): number => Math.abs(parseInt(text, 10)) || 0;

/** What a field keeps of a typed tip: also its cents, or they would join the whole number as the customer types on. */
export const tidyTip = (text: string): string => {
  const [cents = ''] = (DECIMALS && /(?<=^\d*)[.,]\d{0,2}/.exec(text)) || [];
  return `${parseTip(text)}${cents}`;
};

/** A preset that has both counts as its fixed amount below the break point, and as its percentage from there on. */
export const filterTipByType = (tipRanges: readonly TipPreset[], isBelowBreakPoint: boolean): TipPreset[] =>
  tipRanges.map(({amount, ...rest}) => (isBelowBreakPoint && amount !== undefined ? {amount} : rest));

export const findTipValueIndex = (tipRanges: readonly TipPreset[], value: number | null): number =>
  tipRanges.findIndex(preset => Object.values(preset).includes(value));

const toPreset = (type: PresetTip['type'], value: number, amount: number): PresetTip => ({
  id: `${type}-${value}`,
  type,
  value,
  amount,
});

export const getTipValues = (tipRanges: readonly TipPreset[], subtotal: number): TipChoice[] =>
  tipRanges.map(({amount, percentage}) => {
    if (amount !== undefined) return toPreset(TIP_TYPES.AMOUNT, amount, amount);
    if (percentage === undefined) return {id: TIP_TYPES.INPUT, type: TIP_TYPES.INPUT};
    return toPreset(TIP_TYPES.PERCENTAGE, percentage, calculateTip(subtotal, percentage));
  });

const getTitle = ({type, value, amount}: PresetTip) => {
  if (!value) return strings.NOT_FOR_NOW();
  return type === TIP_TYPES.AMOUNT ? `$${value}` : `${formatPercentage(value)} (${formatTip(amount)})`;
};

/** The dropdown's entries: the presets, without free entry. */
export const formatTipOptions = (choices: readonly TipChoice[]) =>
  choices.filter(choice => choice.type !== TIP_TYPES.INPUT).map(preset => ({...preset, title: getTitle(preset)}));
