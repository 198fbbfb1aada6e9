import type {ExpoConfig} from 'expo/config';

import {loadCountry} from './env/load';
import {version} from './package.json';

loadCountry();
const country = process.env.EXPO_PUBLIC_COUNTRY;
const host = process.env.EXPO_PUBLIC_DEEP_LINK_HOST;

const id = `example.crustline.${country}`;
const GREEN = '#2d5d2a';

// Where installed apps check for a newer bundle at each start; without it they keep the one they shipped with.
const updatesUrl = process.env.UPDATES_URL;

const config: ExpoConfig = {
  name: 'Crustline',
  slug: 'crustline',
  version,
  scheme: 'crustline',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  ...(updatesUrl && {updates: {url: updatesUrl}, runtimeVersion: {policy: 'appVersion'}}),
  platforms: ['ios', 'android', 'web'],
  ios: {bundleIdentifier: id, supportsTablet: false, associatedDomains: [`applinks:${host}`]},
  android: {
    package: id,
    adaptiveIcon: {foregroundImage: './assets/icon-foreground.png', backgroundColor: GREEN},
    intentFilters: [
      {action: 'VIEW', autoVerify: true, data: [{scheme: 'https', host}], category: ['BROWSABLE', 'DEFAULT']},
    ],
  },
  // The page itself is public/index.html.
  web: {bundler: 'metro', output: 'single', lang: country === 'pt' ? 'pt' : 'es'},
  plugins: [
    'expo-secure-store',
    'expo-font',
    'expo-web-browser',
    ['expo-splash-screen', {image: './assets/splash.png', imageWidth: 144, backgroundColor: GREEN}],
    ['./scripts/withRootName', 'crustline'],
  ],
};

export default config;
