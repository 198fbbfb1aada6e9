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

// Drawings are modules, not files to fetch: see assets/drawings.
config.transformer.babelTransformerPath = require.resolve('./scripts/drawingTransformer');
config.resolver.assetExts = config.resolver.assetExts.filter(extension => extension !== 'svg');
config.resolver.sourceExts.push('svg');

// A module runs when it is first used and not when it is imported: most of them can wait until the first screen stands.
const {getTransformOptions} = config.transformer;
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const {transform} = await getTransformOptions(entries, options, getDependencies);
  return {transform: {...transform, inlineRequires: true}};
};

const app = require.resolve('./index.ts');
const page = process.env.PAGE_ENTRY && require.resolve(`./${process.env.PAGE_ENTRY}`);
config.resolver.resolveRequest = (context, name, platform) => {
  // The crash reporter's recording of web pages is of no use on a phone.
  if (name.startsWith('@sentry-internal/replay')) return {type: 'empty'};
  // Asked for in both ways, its core would be in the script twice.
  if (name === '@sentry/core') return context.resolveRequest({...context, isESMImport: true}, name, platform);

  // Other pages are the same project with another entry, so nothing of them can reach the app.
  const resolution = context.resolveRequest(context, name, platform);
  return page && resolution.filePath === app ? {...resolution, filePath: page} : resolution;
};

// What several later screens share becomes one script, which the page would run before the first screen. So the page only
// names it, and scripts/importLater.js loads it with the first of those screens.
config.transformer.asyncRequireModulePath = require.resolve('./scripts/importLater');
const serialize = config.serializer.customSerializer;
config.serializer.customSerializer = async (...input) => {
  const output = await serialize(...input);
  const shared = output.artifacts?.find(({filename}) => filename.includes('/__common-'));
  if (shared) {
    shared.metadata.isAsync = true;
    const source = `<meta name="shared-script" content="/${shared.filename}">`;
    output.artifacts.push({type: 'css-external', filename: 'shared-script', originFilename: '', source, metadata: {}});
  }
  return output;
};

module.exports = config;
