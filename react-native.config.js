const {readVariable} = require('./env/load');

// Every installed package with native code is compiled into the app, even a development dependency.
const NOWHERE = {platforms: {android: null, ios: null}};

/** These crash an app that starts without their settings, so a build without the key leaves them out. */
const KEYS = {
  '@react-native-firebase/analytics': 'FIREBASE_FOLDER',
  '@react-native-firebase/app': 'FIREBASE_FOLDER',
  '@react-native-firebase/in-app-messaging': 'FIREBASE_FOLDER',
  '@react-native-firebase/remote-config': 'FIREBASE_FOLDER',
  'react-native-fbsdk-next': 'EXPO_PUBLIC_FACEBOOK_APP_ID',
  '@selligent-marketing-cloud/selligent-react-native': 'SELLIGENT_FILE',
};

const unused = Object.keys(KEYS).filter(name => !readVariable(KEYS[name]));

module.exports = {
  dependencies: {
    ...Object.fromEntries(unused.map(name => [name, NOWHERE])),
    // Only the sandbox's tests sign in with it.
    'amazon-cognito-identity-js': NOWHERE,
  },
};
