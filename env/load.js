const {version} = require('../package.json');

const sandbox = require('./sandbox.json');

// The build settings. A country's file holds what is true for all of its builds; sandbox.json holds the sandbox's URLs
// and keys, which a real build has to bring for itself. An environment variable overrides both.

const countries = ['cl', 'es', 'pt', 'pa', 'cr', 'gt'];

const PREFIX = 'EXPO_PUBLIC_';

/** These replace a public service or belong to an optional one, so a real build needs no value for them. */
const OPTIONAL = [
  'SANDBOX_ORIGIN',
  'IDENTITY_URL',
  'REMOTE_VALUES_URL',
  'PAYMENT_BRICK_URL',
  'WEBLOYALTY_URL',
  'WEBLOYALTY_CAMPAIGN_ID_ANDROID',
  'WEBLOYALTY_CAMPAIGN_ID_IOS',
];

/** Needed to generate a native project, but not to export a bundle. */
const NATIVE_ONLY = ['APPLICATION_ID', 'BUILD_NUMBER'];

/** Needed by one country's build alone. */
const COUNTRY_ONLY = {SINPE_MOVIL_PHONE: 'cr', BANK_APP_HOSTS: 'cl'};

const POINTS_AT_SANDBOX = /\{origin\}|\{host\}|(^|\/\/)(localhost|127\.0\.0\.1|10\.0\.2\.2)([:/]|$)/;

/** Only our own scripts and the tests set this variable. */
const isSandboxBuild = (env = process.env) => env.SANDBOX_BUILD === '1';

const findMistakes = (env, isNative) => {
  const get = key => env[PREFIX + key];
  const required = ['COUNTRY', ...Object.keys(sandbox)].filter(
    key =>
      !OPTIONAL.includes(key) &&
      (isNative || !NATIVE_ONLY.includes(key)) &&
      (!COUNTRY_ONLY[key] || COUNTRY_ONLY[key] === get('COUNTRY')),
  );
  return [
    ...required.filter(key => !get(key)?.trim()).map(key => `${key} is missing`),
    ...Object.keys(sandbox)
      .filter(key => POINTS_AT_SANDBOX.test(get(key) ?? ''))
      .map(key => `${key} points at the sandbox`),
    get('BUILD_NUMBER') && !/^[1-9]\d*$/.test(get('BUILD_NUMBER')) && 'BUILD_NUMBER must be a positive integer',
    get('FACEBOOK_APP_ID') && !get('FACEBOOK_CLIENT_TOKEN') && 'FACEBOOK_APP_ID needs FACEBOOK_CLIENT_TOKEN',
    get('NEW_RELIC_API_KEY') &&
      'NEW_RELIC_API_KEY differs by platform: set NEW_RELIC_API_KEY_ANDROID and NEW_RELIC_API_KEY_IOS instead',
  ].filter(Boolean);
};

const checkRealBuild = (env, isNative) => {
  const mistakes = findMistakes(env, isNative);
  if (!mistakes.length) return;
  const list = mistakes.map(mistake => `  ${PREFIX}${mistake}`).join('\n');
  throw new Error(
    `A real build takes its settings from the environment:\n${list}\n` +
      'To use the sandbox, run `npm start`, `npm run android` or `npm run ios`.',
  );
};

const sandboxValues = country =>
  Object.fromEntries(Object.entries(sandbox).map(([key, value]) => [key, value.replaceAll('{country}', country)]));

/**
 * Puts a country's settings into the environment as EXPO_PUBLIC_<KEY>, where the bundler and the tests find them.
 * Throws if a real build lacks any.
 */
const loadCountry = (country = process.env.EXPO_PUBLIC_COUNTRY, {env = process.env, isNative = false} = {}) => {
  const isSandbox = isSandboxBuild(env);
  if (!isSandbox) checkRealBuild({...env, EXPO_PUBLIC_COUNTRY: country}, isNative);
  const code = country ?? 'cl';
  if (!countries.includes(code)) {
    throw new Error(`EXPO_PUBLIC_COUNTRY is "${code}", but it has to be one of ${countries.join(', ')}.`);
  }
  const values = {...require(`./${code}.json`), ...(isSandbox && sandboxValues(code))};
  for (const [key, value] of Object.entries(values)) env[PREFIX + key] ??= value;
  env.EXPO_PUBLIC_COUNTRY = code;
  env.EXPO_PUBLIC_PACKAGE_VERSION = version;
};

module.exports = {countries, isSandboxBuild, loadCountry};
