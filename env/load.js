const {version} = require('../package.json');

const sandbox = require('./sandbox.json');

// The build settings. A country's file holds what is true for all of its builds; sandbox.json holds the sandbox's URLs
// and keys, which a real build has to bring for itself. An environment variable overrides both.

const countries = ['cl', 'es', 'pt', 'pa', 'cr', 'gt'];

const PREFIX = 'EXPO_PUBLIC_';

/** Whatever has the prefix can end up in the app, where nobody should read the publisher's folders. */
const PATHS = ['FIREBASE_FOLDER', 'SELLIGENT_FILE', 'UPDATES_CERTIFICATE'];

/** The environment variable that holds a setting. */
const toVariable = key => (PATHS.includes(key) ? key : PREFIX + key);

const isSetting = variable => variable.startsWith(PREFIX) || PATHS.includes(variable);

/**
 * What an environment variable says. CI systems leave line ends and quotes around a value, and pass an unset secret as an
 * empty value or as the "$(NAME)" that should have been replaced.
 */
const readVariable = (variable, env = process.env) => {
  const value = (env[variable] ?? '').trim().replace(/^(["'])(.*)\1$/, '$2');
  return /^\$\(.*\)$/.test(value) ? '' : value.trim();
};

const keep = value => value;
const lowerCase = value => value.toLowerCase();
const dropFinalSlash = value => value.replace(/\/+$/, '');
/** The app compares URLs with those that a browser reports: in lower case up to the path, and without the usual port. */
const tidyOrigin = value => value.replace(/^https:\/\/[^/?#]+/i, start => lowerCase(start).replace(/:443$/, ''));

/** What a value has to be once it is tidied. */
const shape = (pattern, expected, tidy = keep) => ({fits: value => pattern.test(value), expected, tidy});

const listOf = ({fits, expected, tidy}) => ({
  fits: value => value.split(',').every(fits),
  expected: `${expected}, or several with commas between them`,
  tidy: value =>
    value
      .split(/[\s,]+/)
      .filter(Boolean)
      .map(tidy)
      .join(','),
});

const text = shape(/^.+$/, 'a single line');
const flag = shape(/^(true|false)$/, '"true" or "false"', lowerCase);
const number = shape(/^[1-9]\d*$/, 'a positive integer');
const host = shape(/^[\w-]+(\.[\w-]+)+$/, 'a host without "https://"', value => lowerCase(dropFinalSlash(value)));
const url = shape(/^https:\/\/[^\s/]+\.[^\s/]+(\/\S*)?$/, 'an https URL', tidyOrigin);
/** The app appends a path or a query to it, or looks for URLs below it. */
const baseUrl = shape(/^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?(\/[^\s?#]*)?$/, 'an https URL without a query', value =>
  tidyOrigin(dropFinalSlash(value)),
);
const origin = shape(/^https:\/\/[\w-]+(\.[\w-]+)+(:\d+)?$/, 'an https URL without a path', baseUrl.tidy);
const sandboxOnly = shape(/^$/, 'left to the sandbox');

/** Every setting of a real build, by the countries that can't do without it. */
const SETTINGS = {
  all: {
    COUNTRY: shape(RegExp(`^(${countries.join('|')})$`), `one of ${countries.join(', ')}`, lowerCase),
    APPLICATION_ID: text,
    BUILD_NUMBER: number,
    API_BASE_URL: baseUrl,
    DOMAIN: host,
    AWS_REGION: text,
    USER_POOL_ID: text,
    CLIENT_ID: text,
    GOOGLE_MAPS_API_URL: baseUrl,
    GOOGLE_MAPS_API_KEY: text,
    MAP_TILES_URL: url,
    HELP_CENTER_URL: baseUrl,
    CONTACT_FORM_URL: baseUrl,
    CALL_CENTER_NUMBER: text,
    WHATSAPP_NUMBER: text,
    SURVEY_URLS: listOf(baseUrl),
    WEB_BASE_URL: origin,
    WEBSITE_URL: baseUrl,
    DEEP_LINK_HOST: host,
    STORE_ID: number,
  },
  cl: {BANK_APP_HOSTS: listOf(host), DISPATCH_TRACK_URL: baseUrl, MERCADO_PAGO_PUBLIC_KEY: text},
  cr: {SINPE_MOVIL_PHONE: text},
  none: {
    COUNTRY_CODE: shape(/^\+\d+$/, 'a "+" and digits'),
    PHONE_LENGTH: number,
    USE_PLACES_ADDRESS: flag,
    ENABLE_FORNO_POINTS: flag,
    ENABLE_GF_TIP: flag,
    APPLE_APP_ID: number,
    APPLE_TEAM_ID: text,
    ANDROID_MAPS_KEY: text,
    NEW_RELIC_API_KEY_ANDROID: text,
    NEW_RELIC_API_KEY_IOS: text,
    // It begins with a key, whose capitals count.
    SENTRY_DSN: {...url, tidy: keep},
    SENTRY_ENVIRONMENT: text,
    BUGSNAG_API_KEY: text,
    CLARITY_ID: text,
    FIREBASE_FOLDER: text,
    FACEBOOK_APP_ID: {...number, needs: 'FACEBOOK_CLIENT_TOKEN'},
    FACEBOOK_CLIENT_TOKEN: text,
    SELLIGENT_FILE: {...text, needs: 'FIREBASE_FOLDER'},
    WEBLOYALTY_URL: baseUrl,
    WEBLOYALTY_CAMPAIGN_ID_ANDROID: text,
    WEBLOYALTY_CAMPAIGN_ID_IOS: text,
    // Unsigned updates would let whoever gets at that server run code in every customer's session.
    UPDATES_URL: {...url, needs: 'UPDATES_CERTIFICATE'},
    UPDATES_CERTIFICATE: text,
    NEW_RELIC_API_KEY: shape(/^$/, 'one for each platform, with _ANDROID and _IOS after the name'),
    SANDBOX_ORIGIN: sandboxOnly,
    IDENTITY_URL: sandboxOnly,
    REMOTE_VALUES_URL: sandboxOnly,
    PAYMENT_BRICK_URL: sandboxOnly,
  },
};

const SHAPES = Object.entries(Object.assign({}, ...Object.values(SETTINGS)));

/** Only our own scripts and the tests set this variable. */
const isSandboxBuild = (env = process.env) => env.SANDBOX_BUILD === '1';

const findMistakes = env => {
  const get = key => env[toVariable(key)];
  const required = {...SETTINGS.all, ...SETTINGS[get('COUNTRY')]};
  const findMistake = (key, {fits, expected, needs}) => {
    if (!get(key)) return key in required && 'is missing';
    if (!fits(get(key))) return `has to be ${expected}`;
    return needs && !get(needs) && `needs ${toVariable(needs)}`;
  };
  return SHAPES.flatMap(([key, rules]) => {
    const mistake = findMistake(key, rules);
    return mistake ? `  ${toVariable(key)} ${mistake}` : [];
  });
};

const checkRealBuild = env => {
  for (const [key, {tidy}] of SHAPES) {
    const variable = toVariable(key);
    if (env[variable]) env[variable] = tidy(readVariable(variable, env));
  }
  const mistakes = findMistakes(env);
  if (!mistakes.length) return;
  throw new Error(
    `A real build takes its settings from the environment:\n${mistakes.join('\n')}\n` +
      'See docs/release.md. To use the sandbox, run `npm start`, `npm run android` or `npm run ios`.',
  );
};

const sandboxValues = country =>
  Object.fromEntries(Object.entries(sandbox).map(([key, value]) => [key, value.replaceAll('{country}', country)]));

/**
 * Puts a country's settings into the environment as EXPO_PUBLIC_<KEY>, where the bundler and the tests find them. Throws
 * if a real build lacks any, or has one of the wrong shape.
 */
const loadCountry = (country = process.env.EXPO_PUBLIC_COUNTRY, env = process.env) => {
  const isSandbox = isSandboxBuild(env);
  env.EXPO_PUBLIC_COUNTRY = country || (isSandbox ? 'cl' : '');
  if (!isSandbox) checkRealBuild(env);
  const code = env.EXPO_PUBLIC_COUNTRY;
  const values = {...require(`./${code}.json`), ...(isSandbox && sandboxValues(code))};
  for (const [key, value] of Object.entries(values)) env[PREFIX + key] ||= value;
  env.EXPO_PUBLIC_HAS_FIREBASE = !isSandbox && env.FIREBASE_FOLDER ? 'true' : '';
  env.EXPO_PUBLIC_HAS_SELLIGENT = !isSandbox && env.SELLIGENT_FILE ? 'true' : '';
  env.EXPO_PUBLIC_PACKAGE_VERSION = version;
};

module.exports = {countries, isSandboxBuild, isSetting, loadCountry, readVariable, toVariable};
