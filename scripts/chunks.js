// A browser build has the first bundle, a chunk for each `import()`, and one shared chunk with every module that two or
// more of those chunks use. Each lazy component waits for the shared chunk too.

/** Packages that only the customers who use them should download. */
const HEAVY_PACKAGES = ['leaflet', 'expo-video', 'zxing-wasm', 'htmlparser2'];

const isSharedChunk = ({filename}) => filename.includes('/__common-');

const rejectHeavyPackages = ({filename, metadata: {modulePaths = []}}) => {
  const paths = modulePaths.map(path => path.replaceAll('\\', '/'));
  const heavy = HEAVY_PACKAGES.find(name => paths.some(path => path.includes(`/node_modules/${name}/`)));
  if (!heavy) return;
  throw new Error(
    `${heavy} is in ${filename}, which every customer downloads. ` +
      'Import it in one component, and reach that component only through lazyComponent().',
  );
};

/** Expo would run the shared chunk before the first screen. Instead the page only names it, for asyncRequire.js. */
const deferSharedChunk = artifacts => {
  const shared = artifacts.find(isSharedChunk);
  if (!shared) return;
  shared.metadata.isAsync = true;
  // Expo copies the source of this type of artifact into the page's head.
  const source = `<meta name="shared-chunk" content="/${shared.filename}">`;
  artifacts.push({type: 'css-external', filename: 'shared-chunk', originFilename: '', source, metadata: {}});
};

/**
 * Chromium compiles a function at its first call, on the main thread. This hint has it compile the whole file in the
 * background while it downloads.
 */
const EAGER = '//# allFunctionsCalledOnLoad';

/** Each file is compiled on a thread of its own, so a large one is ready sooner in two halves. */
const HALVED_FROM = 100_000;

const compileInBackground = (chunk, artifacts) => {
  const lines = chunk.source.split('\n');
  if (chunk.source.length > HALVED_FROM) {
    let length = 0;
    const isPastHalf = line => (length += line.length) > chunk.source.length / 2;
    // Between two modules. None runs before the end of the second half.
    const middle = lines.findIndex(line => isPastHalf(line) && line.startsWith('__d('));
    const comments = lines.filter(line => line.startsWith('//#'));
    const source = [EAGER, ...lines.slice(0, middle), ...comments].join('\n');
    const firstHalf = {...chunk, source, filename: chunk.filename.replace(/\.js$/, '-1.js')};
    artifacts.splice(artifacts.indexOf(chunk), 0, firstHalf);
    // The source map serves both halves, since every line keeps its number.
    lines.fill('', 0, middle);
  }
  chunk.source = [EAGER, ...lines].join('\n');

  const map = artifacts.find(({filename}) => filename === `${chunk.filename}.map`);
  if (!map) return;
  // Everything has moved down by a line, which in a source map is a semicolon.
  const {mappings, ...rest} = JSON.parse(map.source);
  map.source = JSON.stringify({...rest, mappings: `;${mappings}`});
};

/** Wraps Metro's serializer. */
exports.withLazyChunks =
  serialize =>
  async (...input) => {
    const output = await serialize(...input);
    const chunks = output.artifacts?.filter(({filename}) => filename.startsWith('_expo/static/js/web/')) ?? [];
    // The page of a 'use dom' component is bundled for the web too, but is part of a phone build.
    const [, , graph] = input;
    if (chunks.length === 0 || graph.transformOptions.customTransformOptions?.dom) return output;
    chunks.filter(chunk => !chunk.metadata.isAsync || isSharedChunk(chunk)).forEach(rejectHeavyPackages);
    deferSharedChunk(output.artifacts);
    for (const chunk of chunks)
      if (chunk.type === 'js' && !chunk.metadata.isAsync) compileInBackground(chunk, output.artifacts);
    return output;
  };
