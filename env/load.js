const {version} = require('../package.json');

// The build configuration: one file a country, whose values any real environment variable overrides.
const countries = ['cl', 'es', 'pt', 'pa', 'cr', 'gt'];

/** Puts a country's values into the environment as EXPO_PUBLIC_<KEY>, where the bundler and the tests find them. */
const loadCountry = (country = process.env.EXPO_PUBLIC_COUNTRY ?? 'cl') => {
  if (!countries.includes(country)) {
    throw new Error(`EXPO_PUBLIC_COUNTRY is "${country}", but it has to be one of ${countries.join(', ')}.`);
  }
  const values = require(`./${country}.json`);
  for (const [key, value] of Object.entries(values)) process.env[`EXPO_PUBLIC_${key}`] ??= value;
  process.env.EXPO_PUBLIC_COUNTRY = country;
  process.env.EXPO_PUBLIC_PACKAGE_VERSION = version;
  return values;
};

module.exports = {countries, loadCountry};
