import {strings} from '@/app/components/ConnectedDialog/components/DynamicPricesDialog/texts';
import {formatMoney, keepTogether} from '@/utils/format';

/** How the back end found a better price for the cart. */
export const dynamicPricesTypes = {
  COMBO_DETECTED: 'comboDetected',
  OFFER_COMPLETIONS: 'offerCompletions',
  APPLIED_PROMOS: 'appliedPromos',
} as const;

export interface BetterPrice {
  type: (typeof dynamicPricesTypes)[keyof typeof dynamicPricesTypes];
  price: number;
  /** The product to add. */
  itemName?: string;
  /** The products that become part of an offer. */
  itemsNames?: string;
  offersAmount?: number;
}

/** The title's three parts are concatenated, with the middle one highlighted. Images are given by illustration name. */
export interface BetterPriceTexts {
  titleBeggining: string;
  titleMiddle?: string;
  titleEnd?: string;
  message?: string;
  image: 'combo_detected' | 'combo_missing_item' | 'special_price';
  icon: 'ic_promo' | 'ic_coupon';
  showPriceSaved: boolean;
}

const texts: Record<BetterPrice['type'], (found: BetterPrice) => BetterPriceTexts> = {
  comboDetected: ({itemsNames = '', offersAmount = 1}) => ({
    titleBeggining: offersAmount > 1 ? strings.COMBOS_DETECTED_TITLE() : strings.COMBO_DETECTED_TITLE(),
    message:
      offersAmount > 1 ? strings.COMBOS_DETECTED_MESSAGE(itemsNames) : strings.COMBO_DETECTED_MESSAGE(itemsNames),
    image: 'combo_detected',
    icon: 'ic_promo',
    showPriceSaved: true,
  }),
  offerCompletions: ({itemName, price}) => ({
    titleBeggining: strings.OFFER_COMPLETIONS_TITLE_BEGGINING(),
    titleMiddle: itemName,
    titleEnd:
      price > 0
        ? strings.OFFER_COMPLETIONS_TITLE_END(keepTogether(formatMoney(price)))
        : strings.OFFER_COMPLETIONS_TITLE_END_FREE(),
    image: 'combo_missing_item',
    icon: 'ic_coupon',
    showPriceSaved: false,
  }),
  appliedPromos: ({itemName, price}) => ({
    titleBeggining: strings.APPLIED_PROMOS_TITLE(keepTogether(formatMoney(price))),
    titleMiddle: itemName,
    titleEnd: strings.APPLIED_PROMOS_TITLE_END(),
    image: 'special_price',
    icon: 'ic_promo',
    showPriceSaved: true,
  }),
};

/** The texts that tell the customer about a better price. */
export const getDynamicPricesModalData = (found: BetterPrice): BetterPriceTexts | undefined =>
  texts[found.type]?.(found);
