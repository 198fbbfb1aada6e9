module.exports = api => {
  // Only release builds are reduced to one country: tests and the development server keep every country's texts.
  const country = api.caller(caller => caller?.isDev === false && process.env.EXPO_PUBLIC_COUNTRY);
  return {
    presets: ['babel-preset-expo'],
    plugins: country ? [['./scripts/oneCountry', {country}]] : [],
  };
};
