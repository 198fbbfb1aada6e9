require('../env/load').loadCountry();

jest.mock('@react-native-async-storage/async-storage', () =>
  require('@react-native-async-storage/async-storage/jest/async-storage-mock'),
);

// Node has one since version 21. It would tell the sign-in client to calculate in a way that is 30 times slower in Jest.
delete globalThis.navigator;
