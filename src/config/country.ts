import {buildValue} from './build';

export const COUNTRY = {
  CHILE: 'cl',
  SPAIN: 'es',
  COSTA_RICA: 'cr',
  PANAMA: 'pa',
  GUATEMALA: 'gt',
  PORTUGAL: 'pt',
} as const;

export type CountryCode = (typeof COUNTRY)[keyof typeof COUNTRY];

/** The country this build is for. */
export const BUILD_COUNTRY = buildValue('COUNTRY') as CountryCode;

export const isChile = BUILD_COUNTRY === COUNTRY.CHILE;
export const isSpain = BUILD_COUNTRY === COUNTRY.SPAIN;
export const isPortugal = BUILD_COUNTRY === COUNTRY.PORTUGAL;
export const isCostaRica = BUILD_COUNTRY === COUNTRY.COSTA_RICA;
export const isPanama = BUILD_COUNTRY === COUNTRY.PANAMA;
export const isGuatemala = BUILD_COUNTRY === COUNTRY.GUATEMALA;
export const isIberia = isSpain || isPortugal;
export const isCentralAmerica = isPanama || isCostaRica || isGuatemala;

/** Where the customer may drag the pin of the address map to fix the location. */
export const isAvailableMovePinInMapInThisCountrys = isCentralAmerica;

export const inBuildCountry = <Value>(values: Record<CountryCode, Value>): Value => values[BUILD_COUNTRY];

export const MONEY_CODE = inBuildCountry({cl: 'CLP', es: 'EUR', cr: 'CRC', pa: 'PAB', gt: 'GTQ', pt: 'EUR'});
export const MONEY_SYMBOL = inBuildCountry({cl: '$', es: '€', cr: '₡', pa: '$', gt: 'Q', pt: '€'});
/** For the thousands separator: only "pt-pt" has another than ".". */
export const COUNTRY_LOCALE = inBuildCountry({cl: 'es', es: 'es-es', cr: 'cr', pa: 'es', gt: 'gt', pt: 'pt-pt'});
export const COUNTRY_LANGUAGE = isPortugal ? 'pt' : 'es';

/** The gateway that stores customers' cards. A saved card's key is this plus the card's id: "oneclick812". */
export const CARD_TYPE = inBuildCountry({
  cl: 'oneclick',
  es: 'ingenico',
  pt: 'ingenico',
  pa: 'powertranz',
  cr: 'powertranz',
  gt: 'powertranz',
} as const);

/** The largest total that a PedidosYa courier collects in cash; 0 for no limit. */
export const MAX_DELIVERY_CASH_PEYA = isChile ? 30000 : 0;

export const MIN_PRICE_FOR_INVITATION_CODE = isChile ? 8000 : 0;
export const SHOW_SIZE_PRICE_INSTEAD_DELTA = isChile;

const AVERAGE_TICKET_LIMITS = {cl: 40000, es: 50, cr: 20000, pa: 30, gt: 20, pt: 50};

/** A cart at or above this total counts as a large one. */
export const limitAverageTicketByCountry = () => inBuildCountry(AVERAGE_TICKET_LIMITS);

export const TIP_TYPES = {PERCENTAGE: 'percentage', AMOUNT: 'amount', INPUT: 'input'} as const;

/** One choice of the tip selector: a part of the subtotal, a fixed amount (the first below the break point), or free entry. */
export interface TipPreset {
  percentage?: number;
  amount?: number;
  input?: null;
}

interface TipConfig {
  initialTip: number;
  initialTipValue: number;
  breakPointPrice: number;
  tipRanges: TipPreset[];
}

const percentages = (...values: number[]): TipPreset[] => values.map(percentage => ({percentage}));

const iberianTip: TipConfig = {
  initialTip: 0,
  initialTipValue: 0,
  breakPointPrice: 0,
  tipRanges: [...percentages(0, 10, 20, 30), {input: null}],
};
const centralAmericanTip: TipConfig = {
  initialTip: 0,
  initialTipValue: 10,
  breakPointPrice: 0,
  tipRanges: [...percentages(10, 20, 30), {input: null}, {percentage: 0}],
};
const chileanTip: TipConfig = {
  initialTip: 0,
  initialTipValue: 5,
  breakPointPrice: 20000,
  tipRanges: [{percentage: 0}, {percentage: 5, amount: 1000}, ...percentages(10, 15), {input: null}],
};

/** The choices. Whether a tip is asked for at all is up to the flag `show_tip`, see `src/store/settings/defaults.ts`. */
export const TIP_CONFIG_BY_COUNTRY = inBuildCountry({
  cl: chileanTip,
  es: iberianTip,
  pt: iberianTip,
  cr: centralAmericanTip,
  pa: centralAmericanTip,
  gt: centralAmericanTip,
});

// Every build must set both flags to "true" or "false"; one that doesn't fails here, at start-up.
export const ENABLE_GF_TIP: boolean = JSON.parse(buildValue('ENABLE_GF_TIP'));
export const fornoPointsEnabled: boolean = JSON.parse(buildValue('ENABLE_FORNO_POINTS'));
