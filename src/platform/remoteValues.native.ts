import {buildValue} from '@/config/build';

/** The feature values of the remote service, each a JSON string. Null in a build without the service. */
export const fetchRemoteValues = async (): Promise<Record<string, string> | null> => {
  if (!buildValue('HAS_FIREBASE')) return null;
  const {fetchAndActivate, getAll, getRemoteConfig, reset} =
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- without its native code, it throws as it loads
    require('@react-native-firebase/remote-config') as typeof import('@react-native-firebase/remote-config');
  const service = getRemoteConfig();
  const fetchValues = async () => {
    await fetchAndActivate(service);
    return Object.entries(getAll(service)).filter(([, value]) => value.getSource() === 'remote');
  };

  let values = await fetchValues();
  if (!values.length) {
    // A backup of an Android phone restores the library's record of its last fetch, but not the values. The library then
    // takes them for up to date.
    await reset(service);
    values = await fetchValues();
  }
  return Object.fromEntries(values.map(([key, value]) => [key, value.asString()]));
};
