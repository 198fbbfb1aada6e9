/** Turns `{KEY: value}` into the environment variables that a build reads. */
export const asVariables = (settings: Record<string, string>) =>
  Object.fromEntries(Object.entries(settings).map(([key, value]) => [`EXPO_PUBLIC_${key}`, value]));

/** The least that a real bundle needs besides its country, with made-up values. */
export const REAL_SETTINGS = {
  API_BASE_URL: 'https://api.pizza.test',
  DOMAIN: 'login.pizza.test',
  AWS_REGION: 'eu-west-1',
  USER_POOL_ID: 'eu-west-1_Pool',
  CLIENT_ID: 'client',
  GOOGLE_MAPS_API_URL: 'https://maps.pizza.test/',
  GOOGLE_MAPS_API_KEY: 'geocoding-key',
  MAP_TILES_URL: 'https://tiles.pizza.test/{z}/{x}/{y}.png',
  HELP_CENTER_URL: 'https://help.pizza.test/',
  CONTACT_FORM_URL: 'https://desk.pizza.test',
  CALL_CENTER_NUMBER: '+12025550110',
  WHATSAPP_NUMBER: '+12025550111',
  DISPATCH_TRACK_URL: 'https://track.pizza.test',
  BANK_APP_HOSTS: 'wallet.test,bank.links.test',
  MERCADO_PAGO_PUBLIC_KEY: 'card-form-key',
  SINPE_MOVIL_PHONE: '0000-0001',
  WEB_BASE_URL: 'https://order.pizza.test',
  WEBSITE_URL: 'https://www.pizza.test',
  DEEP_LINK_HOST: 'links.pizza.test',
  STORE_ID: '7',
};
