module.exports = api => {
  // In a browser worklets run as plain functions: without this each one is shipped a second time as a text.
  const web = api.caller(caller => caller?.platform) === 'web';
  return {
    presets: [['babel-preset-expo', {worklets: !web, reanimated: !web}]],
    plugins: web
      ? [['react-native-worklets/plugin', {omitNativeOnlyData: true, substituteWebPlatformChecks: true}]]
      : [],
  };
};
