import type {OrderItem} from '@/store/order/types';
import {formatMoneyNoSpace} from '@/utils/format';

import {strings} from './texts';

// A gift card's line may come with only its amount.

export const getLineName = ({name, amount}: OrderItem): string =>
  name || strings.GIFT_CARD_ITEM_TITLE(formatMoneyNoSpace(amount));

export const getLinePrice = ({price, amount}: OrderItem) => price || amount;
