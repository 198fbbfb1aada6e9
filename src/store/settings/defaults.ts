import {BUILD_COUNTRY, type CountryCode} from '@/config/country';

import type {LocalSettings} from './types';

export const DEFAULT_LOCAL_SETTINGS: LocalSettings = {showUpsellingModal: true, showCrossSelling: true};

type Values<Value> = Record<CountryCode, Value>;

const everywhere = <Value>(value: Value): Values<Value> => ({
  cl: value,
  es: value,
  pt: value,
  pa: value,
  cr: value,
  gt: value,
});
const only = (...countries: CountryCode[]): Values<boolean> => {
  const values = everywhere(false);
  for (const country of countries) values[country] = true;
  return values;
};

const BY_COUNTRY = {
  points_per_share: {cl: 30, es: 500, pt: 1000, pa: 500, cr: 45, gt: 50},
  dynamic_prices: everywhere(false),
  show_order_builder: everywhere(true),
  show_loyalty: everywhere(false),
  show_member_get_member: only('es', 'pt', 'pa', 'cr', 'gt'),
  show_rebranding: everywhere(true),
  show_tip: only('cl', 'pt'),
  show_guest_coupon: only('cl'),
  show_webloyalty: only('es'),
  show_checkout_sauces: only('es', 'pt'),
  show_nearby_location_tooltip: only('cl', 'pa', 'cr', 'gt'),
  show_electronicbill: everywhere(false),
  show_dispatch_track: everywhere(false),
  show_dispatch_track_with_external_delivery: everywhere(false),
  force_refresh_token: everywhere(false),
};

type ConfigValues = {[Key in keyof typeof BY_COUNTRY]: (typeof BY_COUNTRY)[Key][CountryCode]};

/** The defaults that apply until the remote service sends values, under the service's own keys. */
export const DEFAULT_CONFIG_VALUES = Object.fromEntries(
  Object.entries(BY_COUNTRY).map(([key, values]) => [key, values[BUILD_COUNTRY]]),
) as ConfigValues;
