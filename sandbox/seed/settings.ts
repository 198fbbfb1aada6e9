import {COUNTRIES, type CountryCode} from '../countries';

import {GHOST_STORE_ID} from './stores';

const COUNTRIES_WITH_GHOST_STORE: CountryCode[] = ['cl', 'es', 'pt'];

export const seedSettings = (code: CountryCode) => {
  const {unit, pointsConvertFactor} = COUNTRIES[code];
  return {
    core: {
      ...(COUNTRIES_WITH_GHOST_STORE.includes(code) && {ghost_store_id: GHOST_STORE_ID}),
      future_orders_enabled: true,
      check_update: '0.0.1',
      gift_cards_active: true,
      show_app_free_pizza_coupon_modal: false,
      percentage_discount_per_invitation: 10,
      default_pizza_variant_size: 'medium',
      default_pizza_variant_crust: 'traditional',
      minimum_ingredients_for_byop_pizza: 1,
      maximum_ingredients_for_byop_pizza: 8,
      max_alcohol_items: 6,
      opening_alcohol_time: '00:00',
      closing_alcohol_time: '23:59',
      promotion_selling_enabled: true,
      minimum_value_for_free_delivery: 25 * unit,
      uber_direct_cash_max_amount: 30 * unit,
      gift_cards_amounts: [
        {selling_price: 18 * unit, showing_price: 20 * unit},
        {selling_price: 30 * unit, showing_price: 30 * unit},
      ],
      gift_cards_discount_title: code === 'pt' ? '10 % de desconto' : '10 % de descuento',
      gift_cards_expiration_months: 6,
      app_url: `https://${code}.crustline.example/app`,
    },
    orders: {
      max_hours_order_delay: 48,
      min_price_for_delivery: 8 * unit,
      min_price_with_points: 6 * unit,
      points_convert_factor: pointsConvertFactor,
    },
  };
};
