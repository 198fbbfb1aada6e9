// What the runtime version of over-the-air updates leaves out: changes that don't touch native code.
/** @type {import('expo/fingerprint').Config} */
module.exports = {
  sourceSkips: ['ExpoConfigVersions', 'PackageJsonScriptsAll', 'GitIgnore'],
  // app.config.ts imports these. Whatever they change natively shows in the config or in the linked packages.
  ignorePaths: ['package.json', 'env/**/*'],
};
