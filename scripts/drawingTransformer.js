// Lets an app's module import an SVG file as a component: `import Pizza from '@drawings/pizza.svg'`.
// Metro calls `transform`, jest calls `process`.
const path = require('path');

const toModule = (source, filename) => {
  const name = path.basename(filename, '.svg');
  const [, attributes] = source.match(/<svg\s([^>]*)>/) ?? [];
  const [width, height] = (attributes?.match(/viewBox="\S+ \S+ ([\d.]+) ([\d.]+)"/) ?? []).slice(1).map(Number);
  if (!width || !height) throw new Error(`${filename} has no viewBox`);

  // As an attribute the colour would win over the one that the caller asks for.
  const [, color] = attributes.match(/\scolor="([^"]+)"/) ?? [];

  const svg = source
    .replace(/<!--[^]*?-->|<\?[^]*?\?>/g, '')
    .replace(/<svg\s[^>]*>/, root => root.replace(/\s(color|width|height|xmlns)="[^"]*"/g, ''))
    .replace('<svg', '<svg xmlns="http://www.w3.org/2000/svg" width="100%" height="100%"')
    // Several drawings share a page, so each keeps its names to itself.
    .replace(/(\sid="|url\(#|href="#)/g, `$1${name}-`)
    .replace(/>\s+</g, '><')
    .trim();

  return (
    `exports.__esModule = true;` +
    `exports.default = require('@/app/components/Drawing').createDrawing(${JSON.stringify({svg, width, height, color})});`
  );
};

module.exports = {
  transform: args => {
    // Only bundles need Expo's own transformer; it is slow to load in every test.
    const {transform} = require('@expo/metro-config/babel-transformer');
    return transform(args.filename.endsWith('.svg') ? {...args, src: toModule(args.src, args.filename)} : args);
  },
  process: (source, filename) => ({code: toModule(source, filename)}),
};
