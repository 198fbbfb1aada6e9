const {getDefaultConfig} = require('expo/metro-config');

const {loadCountry} = require('./env/load');

loadCountry();

const config = getDefaultConfig(__dirname);

// Metro inlines the build configuration and the place of web pages on the disk into compiled modules, but its cache key
// ignores both. So each set of values and each folder gets its own cache, or a build would silently keep the previous
// country, or fail for want of another clone's files.
const baked = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = `${config.cacheVersion ?? ''}${JSON.stringify([__dirname, ...baked])}`;

// SVG files compile to components instead of being fetched: see assets/drawings.
config.transformer.babelTransformerPath = require.resolve('./scripts/drawingTransformer');
config.resolver.assetExts = config.resolver.assetExts.filter(extension => extension !== 'svg');
config.resolver.sourceExts.push('svg');

config.resolver.assetExts.push('wasm');

// A module runs when it is first used and not when it is imported: most of them can wait until the first screen shows.
const {getTransformOptions} = config.transformer;
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const {transform} = await getTransformOptions(entries, options, getDependencies);
  return {transform: {...transform, inlineRequires: true}};
};

const app = require.resolve('./index.ts');
const page = process.env.PAGE_ENTRY && require.resolve(`./${process.env.PAGE_ENTRY}`);
config.resolver.resolveRequest = (context, name, platform) => {
  // Sentry's session replay for web pages is of no use on a phone.
  if (name.startsWith('@sentry-internal/replay')) return {type: 'empty'};
  // It is both imported and required, which would bundle its ES and its CommonJS build.
  if (name === '@sentry/core') return context.resolveRequest({...context, isESMImport: true}, name, platform);

  // Other pages are the same project with another entry, so none of their code ends up in the app.
  const resolution = context.resolveRequest(context, name, platform);
  return page && resolution.filePath === app ? {...resolution, filePath: page} : resolution;
};

module.exports = config;
