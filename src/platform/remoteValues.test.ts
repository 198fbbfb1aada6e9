import {fetchRemoteValues} from './remoteValues';

/** Remembers that it has fetched, but has no values. */
const mockRestored = {hasFetched: true, values: {}};

jest.mock('@/config/build', () => ({buildValue: () => 'true'}));
jest.mock('@react-native-firebase/remote-config', () => ({
  getRemoteConfig: () => mockRestored,
  fetchAndActivate: async () => {
    if (!mockRestored.hasFetched)
      mockRestored.values = {show_tip: {asString: () => 'false', getSource: () => 'remote'}};
    mockRestored.hasFetched = true;
  },
  getAll: () => mockRestored.values,
  reset: async () => {
    mockRestored.hasFetched = false;
  },
}));

it('gets the feature values on a phone that was restored from a backup', async () => {
  expect(await fetchRemoteValues()).toEqual({show_tip: 'false'});
});
