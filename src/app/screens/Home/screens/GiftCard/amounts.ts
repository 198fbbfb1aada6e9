import {useSelector} from '@/app/useSelector';
import type {GiftCardAmount} from '@/store/settings/types';

export interface AmountOption {
  key: number;
  /** What the card is worth. */
  balance: number;
  /** What it costs. */
  price: number;
}

export const mapValueOptions = ({sellingPrice, showingPrice}: GiftCardAmount): AmountOption => ({
  key: sellingPrice,
  balance: Number(showingPrice),
  price: Number(sellingPrice),
});

export const isDiscounted = ({balance, price}: AmountOption): boolean => balance !== price;

/** The gift cards on sale. */
export const useAmountOptions = (): AmountOption[] =>
  [useSelector(({settings}) => settings.settings.giftCardsAmounts) ?? []].flat().map(mapValueOptions);
