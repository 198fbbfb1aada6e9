/**
 * Holds the fixed facts of each country the sandbox imitates, keyed by a short code. The codes are
 * the root: the type is derived from them, the table must have an entry for each, and the guard
 * checks untrusted text against the same array. Code that receives a country from a URL narrows it
 * with the guard first and can then index the table without a missing case.
 */
export const COUNTRY_CODES = ['cl', 'es', 'pt', 'pa', 'cr', 'gt'] as const;
/**
 * Adding a code to the array widens this type, and COUNTRIES then fails to compile until it has an
 * entry for that code.
 */
export type CountryCode = (typeof COUNTRY_CODES)[number];

export interface Position {
  latitude: number;
  longitude: number;
}

export interface CountryValues {
  name: string;
  city: string;
  currency: string;
  /** Every amount of the seed is a multiple of this, so that one price list suits all currencies. */
  unit: number;
  /**
   * Zero goes with the currencies whose unit is in the hundreds or thousands, such as CLP with
   * 1000 and CRC with 500.
   */
  decimals: 0 | 2;
  /**
   * The plus sign counts towards phoneLength: '+56' and nine digits give 12, '+351' and nine
   * digits give 13.
   */
  phoneCode: string;
  /** Length of a full phone number, calling code included. */
  phoneLength: number;
  centre: Position;
  cardGateway: 'oneclick' | 'ingenico' | 'powertranz';
  /** Payment methods of its stores besides cash, credit and web_online. */
  paymentMethods: string[];
  courier: string;
  pointsConvertFactor: number;
}

export const COUNTRIES: Record<CountryCode, CountryValues> = {
  cl: {
    name: 'Chile',
    city: 'Santiago',
    currency: 'CLP',
    unit: 1000,
    decimals: 0,
    phoneCode: '+56',
    phoneLength: 12,
    centre: {latitude: -33.45, longitude: -70.66},
    cardGateway: 'oneclick',
    paymentMethods: ['oneclick', 'mercado_pago', 'apple_pay'],
    courier: 'pedidos_ya',
    pointsConvertFactor: 0.001,
  },
  es: {
    name: 'España',
    city: 'Madrid',
    currency: 'EUR',
    unit: 1,
    decimals: 2,
    phoneCode: '+34',
    phoneLength: 12,
    centre: {latitude: 40.42, longitude: -3.7},
    cardGateway: 'ingenico',
    paymentMethods: ['paypal', 'bizum', 'sodexo', 'direct_click_to_pay', 'apple_pay'],
    courier: 'uber_direct',
    pointsConvertFactor: 10,
  },
  pt: {
    name: 'Portugal',
    city: 'Lisboa',
    currency: 'EUR',
    unit: 1,
    decimals: 2,
    phoneCode: '+351',
    phoneLength: 13,
    centre: {latitude: 38.72, longitude: -9.14},
    cardGateway: 'ingenico',
    paymentMethods: ['paypal', 'direct_click_to_pay'],
    courier: 'deelivers',
    pointsConvertFactor: 10,
  },
  pa: {
    name: 'Panamá',
    city: 'Ciudad de Panamá',
    currency: 'PAB',
    unit: 1,
    decimals: 2,
    phoneCode: '+507',
    phoneLength: 12,
    centre: {latitude: 8.98, longitude: -79.52},
    cardGateway: 'powertranz',
    paymentMethods: [],
    courier: 'two_go',
    pointsConvertFactor: 10,
  },
  cr: {
    name: 'Costa Rica',
    city: 'San José',
    currency: 'CRC',
    unit: 500,
    decimals: 0,
    phoneCode: '+506',
    phoneLength: 12,
    centre: {latitude: 9.93, longitude: -84.08},
    cardGateway: 'powertranz',
    paymentMethods: ['sinpe_movil'],
    courier: 'pidepaya',
    pointsConvertFactor: 0.001,
  },
  gt: {
    name: 'Guatemala',
    city: 'Ciudad de Guatemala',
    currency: 'GTQ',
    unit: 1,
    decimals: 2,
    phoneCode: '+502',
    phoneLength: 12,
    centre: {latitude: 14.63, longitude: -90.51},
    cardGateway: 'powertranz',
    paymentMethods: [],
    courier: 'uber_direct',
    pointsConvertFactor: 1,
  },
};

/**
 * The cast only satisfies the signature of includes. Undefined gives false, and so does 'CL',
 * because the comparison is case-sensitive.
 */
export const isCountryCode = (text: string | undefined): text is CountryCode =>
  COUNTRY_CODES.includes(text as CountryCode);
