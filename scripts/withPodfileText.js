const {withPodfile} = require('expo/config-plugins');

const {replaceText} = require('./editNative');

const withPodfileText = (config, [before, after]) => withPodfile(config, replaceText(before, after));

module.exports = withPodfileText;
