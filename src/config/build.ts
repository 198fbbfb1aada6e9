// The bundler inlines each of these, so every key has to be written out.
const values = {
  COUNTRY: process.env.EXPO_PUBLIC_COUNTRY,
  COUNTRY_CODE: process.env.EXPO_PUBLIC_COUNTRY_CODE,
  PHONE_LENGTH: process.env.EXPO_PUBLIC_PHONE_LENGTH,
  API_BASE_URL: process.env.EXPO_PUBLIC_API_BASE_URL,
  IDENTITY_URL: process.env.EXPO_PUBLIC_IDENTITY_URL,
  DOMAIN: process.env.EXPO_PUBLIC_DOMAIN,
  AWS_REGION: process.env.EXPO_PUBLIC_AWS_REGION,
  USER_POOL_ID: process.env.EXPO_PUBLIC_USER_POOL_ID,
  CLIENT_ID: process.env.EXPO_PUBLIC_CLIENT_ID,
  GOOGLE_MAPS_API_URL: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_URL,
  GOOGLE_MAPS_API_KEY: process.env.EXPO_PUBLIC_GOOGLE_MAPS_API_KEY,
  // Optional. Without it Android shows the web map, since the native one crashes without a key.
  ANDROID_MAPS_KEY: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY,
  // The web map's tiles, with {z}, {x} and {y}.
  MAP_TILES_URL: process.env.EXPO_PUBLIC_MAP_TILES_URL,
  USE_PLACES_ADDRESS: process.env.EXPO_PUBLIC_USE_PLACES_ADDRESS,
  HELP_CENTER_URL: process.env.EXPO_PUBLIC_HELP_CENTER_URL,
  CONTACT_FORM_URL: process.env.EXPO_PUBLIC_CONTACT_FORM_URL,
  // Where to get help with a failed order, in international form. Spain and Portugal use Chile's numbers.
  CALL_CENTER_NUMBER: process.env.EXPO_PUBLIC_CALL_CENTER_NUMBER,
  WHATSAPP_NUMBER: process.env.EXPO_PUBLIC_WHATSAPP_NUMBER,
  DISPATCH_TRACK_URL: process.env.EXPO_PUBLIC_DISPATCH_TRACK_URL,
  REMOTE_VALUES_URL: process.env.EXPO_PUBLIC_REMOTE_VALUES_URL,
  PAYMENT_BRICK_URL: process.env.EXPO_PUBLIC_PAYMENT_BRICK_URL,
  // The hosts of the bank and wallet apps that a payment page may link to, separated by commas. Chile needs them.
  BANK_APP_HOSTS: process.env.EXPO_PUBLIC_BANK_APP_HOSTS,
  MERCADO_PAGO_PUBLIC_KEY: process.env.EXPO_PUBLIC_MERCADO_PAGO_PUBLIC_KEY,
  // The number that Costa Rica's customers transfer their payment to.
  SINPE_MOVIL_PHONE: process.env.EXPO_PUBLIC_SINPE_MOVIL_PHONE,
  // The pages that satisfaction surveys lie under, separated by commas.
  SURVEY_URLS: process.env.EXPO_PUBLIC_SURVEY_URLS,
  WEB_BASE_URL: process.env.EXPO_PUBLIC_WEB_BASE_URL,
  WEBSITE_URL: process.env.EXPO_PUBLIC_WEBSITE_URL,
  DEEP_LINK_HOST: process.env.EXPO_PUBLIC_DEEP_LINK_HOST,
  STORE_ID: process.env.EXPO_PUBLIC_STORE_ID,
  ENABLE_FORNO_POINTS: process.env.EXPO_PUBLIC_ENABLE_FORNO_POINTS,
  ENABLE_GF_TIP: process.env.EXPO_PUBLIC_ENABLE_GF_TIP,
  APPLE_APP_ID: process.env.EXPO_PUBLIC_APPLE_APP_ID,
  // The service issues one key for each platform.
  NEW_RELIC_API_KEY:
    process.env.EXPO_OS === 'ios'
      ? process.env.EXPO_PUBLIC_NEW_RELIC_API_KEY_IOS
      : process.env.EXPO_PUBLIC_NEW_RELIC_API_KEY_ANDROID,
  SENTRY_DSN: process.env.EXPO_PUBLIC_SENTRY_DSN,
  SENTRY_ENVIRONMENT: process.env.EXPO_PUBLIC_SENTRY_ENVIRONMENT,
  BUGSNAG_API_KEY: process.env.EXPO_PUBLIC_BUGSNAG_API_KEY,
  CLARITY_ID: process.env.EXPO_PUBLIC_CLARITY_ID,
  // Phones have each of these services only if the build sets its key or names its files.
  HAS_FIREBASE: process.env.EXPO_PUBLIC_HAS_FIREBASE,
  FACEBOOK_APP_ID: process.env.EXPO_PUBLIC_FACEBOOK_APP_ID,
  HAS_SELLIGENT: process.env.EXPO_PUBLIC_HAS_SELLIGENT,
  // The marketing banner's page, and its campaign for each platform.
  WEBLOYALTY_URL: process.env.EXPO_PUBLIC_WEBLOYALTY_URL,
  WEBLOYALTY_CAMPAIGN_ID_IOS: process.env.EXPO_PUBLIC_WEBLOYALTY_CAMPAIGN_ID_IOS,
  WEBLOYALTY_CAMPAIGN_ID_ANDROID: process.env.EXPO_PUBLIC_WEBLOYALTY_CAMPAIGN_ID_ANDROID,
  PACKAGE_VERSION: process.env.EXPO_PUBLIC_PACKAGE_VERSION,
};

export type BuildKey = keyof typeof values;

const SANDBOX_ORIGIN = process.env.EXPO_PUBLIC_SANDBOX_ORIGIN ?? '';

// In a browser the sandbox also serves the page, so one build works on whatever port serves it.
const origin = typeof document === 'undefined' ? SANDBOX_ORIGIN : document.location.origin;

/** A value of the build configuration; empty when the build doesn't set it. "{origin}" and "{host}" are the local server's. */
export const buildValue = (key: BuildKey): string =>
  (values[key] ?? '').replace('{origin}', origin).replace('{host}', origin.replace(/^https?:\/\//, ''));
