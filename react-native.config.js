// Every installed package with native code is compiled into the app, even a development dependency.
module.exports = {
  dependencies: {
    // Only the sandbox's tests sign in with it.
    'amazon-cognito-identity-js': {platforms: {android: null, ios: null}},
  },
};
