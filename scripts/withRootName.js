const {withAppDelegate, withMainActivity} = require('expo/config-plugins');

const TEMPLATE_NAME = '"main"';

/** Has both native projects start the component that is registered under this name. */
const withRootName = (config, name) => {
  const rename = place => file => {
    const {contents} = file.modResults;
    const before = `${place}${TEMPLATE_NAME}`;
    if (!contents.includes(before)) throw new Error(`The native project doesn't hold: ${before}`);
    file.modResults.contents = contents.replace(before, `${place}"${name}"`);
    return file;
  };
  const android = withMainActivity(config, rename('getMainComponentName(): String = '));
  return withAppDelegate(android, rename('withModuleName: '));
};

module.exports = withRootName;
