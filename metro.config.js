const {getDefaultConfig} = require('expo/metro-config');

const {loadCountry} = require('./env/load');

loadCountry();

const config = getDefaultConfig(__dirname);

// Metro inlines the build configuration into compiled modules, but its cache key ignores that. Each set of values gets
// its own cache, or a build would silently keep the previous country.
const baked = Object.entries(process.env)
  .filter(([name]) => name.startsWith('EXPO_PUBLIC_'))
  .sort();
config.cacheVersion = `${config.cacheVersion ?? ''}${JSON.stringify(baked)}`;

// SVG illustrations are compiled to modules, not served as assets: see assets/drawings.
config.transformer.babelTransformerPath = require.resolve('./scripts/drawingTransformer');
config.resolver.assetExts = config.resolver.assetExts.filter(extension => extension !== 'svg');
config.resolver.sourceExts.push('svg');

// Inline requires: a module runs when first used, not when imported, so most can wait until after the first screen.
const {getTransformOptions} = config.transformer;
config.transformer.getTransformOptions = async (entries, options, getDependencies) => {
  const {transform} = await getTransformOptions(entries, options, getDependencies);
  return {transform: {...transform, inlineRequires: true}};
};

const app = require.resolve('./index.ts');
const page = process.env.PAGE_ENTRY && require.resolve(`./${process.env.PAGE_ENTRY}`);
config.resolver.resolveRequest = (context, name, platform) => {
  // The crash reporter's web replay is of no use on a phone.
  if (name.startsWith('@sentry-internal/replay')) return {type: 'empty'};
  // It is both imported and required, which would put its core in the bundle twice.
  if (name === '@sentry/core') return context.resolveRequest({...context, isESMImport: true}, name, platform);

  // Other pages are the same project with another entry, so none of their code ends up in the app.
  const resolution = context.resolveRequest(context, name, platform);
  return page && resolution.filePath === app ? {...resolution, filePath: page} : resolution;
};

// Code shared by several lazy screens becomes one chunk, which the page would run before the first screen. So the page
// only names it, and scripts/importLater.js loads it with the first of those screens.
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
