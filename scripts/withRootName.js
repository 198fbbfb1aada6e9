const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

const {insertBefore, replaceText} = require('./editNative');

const TEMPLATE_NAME = '"main"';

/** Has both native projects start the component that is registered under this name. */
const withRootName = (config, name) => {
  const rename = place => replaceText(`${place}${TEMPLATE_NAME}`, `${place}"${name}"`);
  const android = withMainActivity(config, rename('getMainComponentName(): String = '));
  const property = `  var reactNativeFactoryModuleName: String { "${name}" }\n`;
  return withAppDelegate(android, insertBefore('  var reactNativeFactory: RCTReactNativeFactory?\n', property));
};

module.exports = withRootName;
