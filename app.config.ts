import {relative, resolve} from 'node:path';

import type {ExpoConfig} from 'expo/config';

import {isSandboxBuild, loadCountry, toVariable} from './env/load';
import {version} from './package.json';

type Plugins = NonNullable<ExpoConfig['plugins']>;

loadCountry();

const setting = (key: string) => process.env[toVariable(key)] || undefined;

/** Expo copies the paths in this config into the app, and can't read an absolute one of a certificate. */
const relativePath = (...path: string[]) => relative(__dirname, resolve(__dirname, ...path));

const country = setting('COUNTRY');
const host = setting('DEEP_LINK_HOST');
const id = setting('APPLICATION_ID');
const buildNumber = setting('BUILD_NUMBER');
const firebaseFolder = setting('FIREBASE_FOLDER');

const NAME = 'Crustline';
const GREEN = '#2d5d2a';

/** The app handles these; every other page of the host stays in the browser. */
const LINK_PATHS = ['/app', '/menu', '/order-builder', '/pizzas'];

/** The project template and some libraries ask for these, but nothing in the app uses them. */
const UNUSED_PERMISSIONS = ['READ_EXTERNAL_STORAGE', 'WRITE_EXTERNAL_STORAGE', 'SYSTEM_ALERT_WINDOW', 'VIBRATE'];

/** The apps that an invitation is shared to. Both systems hide an installed app unless it is declared. */
const SHARE_TARGETS = {schemes: ['fb', 'whatsapp'], packages: ['com.facebook.katana', 'com.whatsapp']};

/** Directions open in Google Maps on an iPhone that has it. */
const MAPS_APP_SCHEME = 'comgooglemapsurl';

/** What the app sends about a customer. Both stores ask for the same list: see docs/release.md. */
const COLLECTED_DATA = [
  'Name',
  'EmailAddress',
  'PhoneNumber',
  'PhysicalAddress',
  'PreciseLocation',
  'PaymentInfo',
  'PurchaseHistory',
  'PhotosorVideos',
  'CustomerSupport',
  'UserID',
  'DeviceID',
  // Birthdays, and the numbers of identity cards and companies.
  'OtherDataTypes',
].map(type => ({
  NSPrivacyCollectedDataType: `NSPrivacyCollectedDataType${type}`,
  NSPrivacyCollectedDataTypeLinked: true,
  NSPrivacyCollectedDataTypeTracking: false,
  NSPrivacyCollectedDataTypePurposes: ['NSPrivacyCollectedDataTypePurposeAppFunctionality'],
}));

const SPANISH = {
  language: 'es',
  locale: 'es',
  location: 'Usamos tu ubicación para encontrar tu dirección y las tiendas más cercanas.',
  camera: 'Usamos la cámara para leer el código QR de tu cupón o Gift Card.',
  photos: 'Usamos tus fotos para que puedas adjuntarlas a un mensaje de ayuda.',
  tracking: 'Usamos este permiso para mostrarte promociones que te interesen.',
  motion: 'La app no usa tus datos de movimiento.',
};
const PORTUGUESE = {
  language: 'pt',
  locale: 'pt-PT',
  location: 'Usamos a tua localização para encontrar a tua morada e as lojas mais próximas.',
  camera: 'Usamos a câmara para ler o código QR do teu cupão ou Gift Card.',
  photos: 'Usamos as tuas fotos para que as possas anexar a uma mensagem de ajuda.',
  tracking: 'Usamos esta permissão para te mostrar promoções do teu interesse.',
  motion: 'A app não usa os teus dados de movimento.',
};
const texts = country === 'pt' ? PORTUGUESE : SPANISH;

/** Without a URL, an installed app keeps the bundle that it came with. */
const overTheAirUpdates = (): Partial<ExpoConfig> => {
  const url = setting('UPDATES_URL');
  if (!url) return {};
  return {
    // A hash of the native code and of this config, `extra.country` included. An app only takes updates with its own.
    runtimeVersion: {policy: 'fingerprint'},
    updates: {
      url,
      requestHeaders: {'expo-channel-name': country},
      codeSigningCertificate: relativePath(setting('UPDATES_CERTIFICATE')!),
      codeSigningMetadata: {keyid: 'main', alg: 'rsa-v1_5-sha256'},
    },
  };
};

/** The error reporter and the session recorder need no plugin, and neither does the performance agent on iOS. */
const monitoringPlugins = () => {
  const plugins: Plugins = [];
  if (setting('NEW_RELIC_API_KEY_ANDROID')) plugins.push('newrelic-react-native-agent');
  if (setting('SENTRY_DSN')) {
    const options = {organization: process.env.SENTRY_ORG, project: process.env.SENTRY_PROJECT};
    plugins.push(['@sentry/react-native/expo', options]);
  }
  return plugins;
};

const FIREBASE_PODS = ['RNFBApp', 'RNFBAnalytics', 'RNFBRemoteConfig', 'RNFBInAppMessaging'];

/** The services that the app reports to. Their packages are linked only with their keys: see react-native.config.js. */
const reportingPlugins = () => {
  const plugins: Plugins = [];
  if (firebaseFolder) {
    plugins.push('@react-native-firebase/app');
    // Static frameworks can't use Firebase's Swift packages.
    const line = 'prepare_react_native_project!';
    plugins.push(['./scripts/withPodfileText', [line, `$RNFirebaseDisableSPM = true\n${line}`]]);
  }
  const appID = setting('FACEBOOK_APP_ID');
  if (appID) {
    const options = {appID, clientToken: setting('FACEBOOK_CLIENT_TOKEN'), displayName: NAME, isAutoInitEnabled: true};
    plugins.push(['react-native-fbsdk-next', options]);
  }
  const selligentFile = setting('SELLIGENT_FILE');
  if (selligentFile) plugins.push(['./scripts/withSelligent', relativePath(selligentFile)]);
  return plugins;
};

const config: ExpoConfig = {
  name: NAME,
  slug: 'crustline',
  version,
  scheme: 'crustline',
  orientation: 'portrait',
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  extra: {country},
  ...overTheAirUpdates(),
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: id,
    buildNumber,
    supportsTablet: false,
    appleTeamId: setting('APPLE_TEAM_ID'),
    // HTTPS and password hashing are exempt. Without this, each upload waits for an answer about it.
    config: {usesNonExemptEncryption: false},
    privacyManifests: {NSPrivacyCollectedDataTypes: COLLECTED_DATA},
    googleServicesFile: firebaseFolder && relativePath(firebaseFolder, 'GoogleService-Info.plist'),
    // A free Apple account can't sign an app with this entitlement, and the sandbox's host doesn't exist anyway.
    associatedDomains: isSandboxBuild() ? undefined : [`applinks:${host}`],
    infoPlist: {
      CFBundleDevelopmentRegion: texts.locale,
      LSApplicationQueriesSchemes: [...SHARE_TARGETS.schemes, MAPS_APP_SCHEME],
    },
  },
  android: {
    package: id,
    versionCode: buildNumber ? Number(buildNumber) : undefined,
    adaptiveIcon: {foregroundImage: './assets/icon-foreground.png', backgroundColor: GREEN},
    googleServicesFile: firebaseFolder && relativePath(firebaseFolder, 'google-services.json'),
    blockedPermissions: UNUSED_PERMISSIONS.map(name => `android.permission.${name}`),
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        // A bare prefix would also claim "/apple" and "/menus".
        data: LINK_PATHS.flatMap(path => [
          {scheme: 'https', host, path},
          {scheme: 'https', host, pathPrefix: `${path}/`},
        ]),
        category: ['BROWSABLE', 'DEFAULT'],
      },
    ],
  },
  // The page itself is public/index.html.
  web: {bundler: 'metro', output: 'single', lang: texts.language},
  plugins: [
    ['expo-secure-store', {faceIDPermission: false}],
    'expo-font',
    'expo-web-browser',
    ['expo-splash-screen', {image: './assets/splash.png', imageWidth: 144, backgroundColor: GREEN}],
    [
      'expo-location',
      {
        locationWhenInUsePermission: texts.location,
        locationAlwaysAndWhenInUsePermission: false,
        locationAlwaysPermission: false,
        // The library links the motion sensors whether or not an app uses them, and Apple then requires a text.
        motionUsagePermission: texts.motion,
      },
    ],
    ['expo-camera', {cameraPermission: texts.camera, microphonePermission: false, recordAudioAndroid: false}],
    ['expo-image-picker', {photosPermission: texts.photos, microphonePermission: false}],
    ...(isSandboxBuild() ? ['./scripts/withoutPushEntitlement'] : []),
    ['expo-notifications', {icon: './assets/notification-icon.png', color: GREEN}],
    ['expo-tracking-transparency', {userTrackingPermission: texts.tracking}],
    ['react-native-maps', {androidGoogleMapsApiKey: setting('ANDROID_MAPS_KEY')}],
    ['expo-video', {supportsBackgroundPlayback: false, supportsPictureInPicture: false}],
    // Use this plugin only once: a second use undoes the first. That rules out react-native-share's own plugin.
    [
      'expo-build-properties',
      {
        android: {manifestQueries: {package: SHARE_TARGETS.packages}},
        ios: {
          // Xcode 27 demands it.
          enableSceneSupport: true,
          ...(firebaseFolder && ({useFrameworks: 'static', forceStaticLinking: FIREBASE_PODS} as const)),
        },
      },
    ],
    // This Expo module would run at every start, and doesn't compile with the SDK that it asks for. The app starts the
    // SDK itself.
    ['./scripts/withPodfileText', ['use_expo_modules!', "use_expo_modules!(exclude: ['react-native-fbsdk-next'])"]],
    './scripts/withFreshIntent',
    './scripts/withOrdersSentOnce',
    './scripts/withPortraitTablets',
    ...monitoringPlugins(),
    ...reportingPlugins(),
    ['./scripts/withRootName', 'crustline'],
  ],
};

export default config;
