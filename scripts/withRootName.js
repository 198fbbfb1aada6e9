const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

const {replaceText} = require('./editNative');

const TEMPLATE_NAME = '"main"';

/** Has both native projects start the component that is registered under this name. */
const withRootName = (config, name) => {
  const rename = place => replaceText(`${place}${TEMPLATE_NAME}`, `${place}"${name}"`);
  const android = withMainActivity(config, rename('getMainComponentName(): String = '));
  return withAppDelegate(android, rename('withModuleName: '));
};

module.exports = withRootName;
