const {getDefaultConfig} = require('expo/metro-config');

const {loadCountry} = require('./env/load');

loadCountry();

const config = getDefaultConfig(__dirname);

// The bundler writes the build configuration into the compiled modules but its cache doesn't know that:
// each set of values gets a cache of its own, or a build would silently hold the previous country.
const baked = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = `${config.cacheVersion ?? ''}${JSON.stringify(baked)}`;

module.exports = config;
