// What `import()` becomes in the app.
const importLater = require('expo/internal/async-require-module');

const findShared = () => typeof document !== 'undefined' && document.querySelector('meta[name=shared-script]');

/** Modules that several later screens share lie in a script of their own, which the page names but doesn't run. */
const loadShared = ({content}) => globalThis.__loadBundleAsync(content);

const importWithShared = (id, paths, name) => {
  const shared = findShared();
  if (!shared) return importLater(id, paths, name);
  // Both arrive side by side; the second call finds the module's own script loaded.
  importLater.prefetch(id, paths, name);
  return loadShared(shared).then(() => importLater(id, paths, name));
};

module.exports = Object.assign(importWithShared, importLater);
