import {Linking, Platform} from 'react-native';

import {openWebPage} from './webPage';

/** Hands another app's link to the system. On Android it goes through Chrome, which follows its redirects to the app. */
export const openAppLink = async (url: string): Promise<void> => {
  if (Platform.OS !== 'android') return openWebPage(url);
  try {
    await Linking.openURL(`googlechrome://navigate?url=${url}`);
  } catch {
    await openWebPage(url);
  }
};
