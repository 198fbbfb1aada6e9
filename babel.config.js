module.exports = api => {
  // In a browser worklets run as plain functions: without this each one is shipped a second time as a string.
  const web = api.caller(caller => caller?.platform) === 'web';
  // Only release builds are reduced to one country: tests and the development server keep every country's texts.
  const country = api.caller(caller => caller?.isDev === false && process.env.EXPO_PUBLIC_COUNTRY);
  return {
    presets: [['babel-preset-expo', {worklets: !web, reanimated: !web}]],
    plugins: [
      web && ['react-native-worklets/plugin', {omitNativeOnlyData: true, substituteWebPlatformChecks: true}],
      country && ['./scripts/oneCountry', {country}],
    ].filter(Boolean),
  };
};
