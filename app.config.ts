import type {ExpoConfig} from 'expo/config';

import {loadCountry} from './env/load';
import {version} from './package.json';

const {COUNTRY: country, DEEP_LINK_HOST: host} = loadCountry();

const id = `example.crustline.${country}`;
const GREEN = '#00693e';

const config: ExpoConfig = {
  name: 'Crustline',
  slug: 'crustline',
  version,
  scheme: 'crustline',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  platforms: ['ios', 'android', 'web'],
  ios: {bundleIdentifier: id, supportsTablet: false, associatedDomains: [`applinks:${host}`]},
  android: {
    package: id,
    intentFilters: [
      {action: 'VIEW', autoVerify: true, data: [{scheme: 'https', host}], category: ['BROWSABLE', 'DEFAULT']},
    ],
  },
  web: {bundler: 'metro', output: 'single', backgroundColor: GREEN},
  plugins: ['expo-secure-store', 'expo-font', 'expo-web-browser', ['./scripts/withRootName', 'crustline']],
};

export default config;
