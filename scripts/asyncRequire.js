// What `import()` compiles to: Expo's own loader, extended to fetch the shared chunk (see scripts/chunks.js).
const asyncRequire = require('expo/internal/async-require-module');

const findSharedChunk = () => typeof document !== 'undefined' && document.querySelector('meta[name=shared-chunk]');

const requireWithSharedChunk = (id, paths, name) => {
  const sharedChunk = findSharedChunk();
  if (!sharedChunk) return asyncRequire(id, paths, name);
  // The module's own chunk downloads in parallel.
  asyncRequire.prefetch(id, paths, name);
  return globalThis.__loadBundleAsync(sharedChunk.content).then(() => asyncRequire(id, paths, name));
};

module.exports = Object.assign(requireWithSharedChunk, asyncRequire);
