import {buildValue} from '@/config/build';

/** The feature values of the remote service, each a JSON string. Null in a build without the service. */
export const fetchRemoteValues = async (): Promise<Record<string, string> | null> => {
  if (!buildValue('HAS_FIREBASE')) return null;
  const {fetchAndActivate, getAll, getRemoteConfig} =
    // eslint-disable-next-line @typescript-eslint/no-require-imports -- without its native code, it throws as it loads
    require('@react-native-firebase/remote-config') as typeof import('@react-native-firebase/remote-config');
  const service = getRemoteConfig();
  await fetchAndActivate(service);
  const values = Object.entries(getAll(service)).filter(([, value]) => value.getSource() === 'remote');
  return Object.fromEntries(values.map(([key, value]) => [key, value.asString()]));
};
