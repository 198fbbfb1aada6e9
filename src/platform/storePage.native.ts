import {Linking} from 'react-native';

import {isIos, storeOptions} from '@/config/device';

const {appleAppId, googlePackageName} = storeOptions;

/** Opens the app's page in the system's store. Returns whether that worked. */
export const openStorePage = async (): Promise<boolean> => {
  if (!(isIos ? appleAppId : googlePackageName)) return false;
  try {
    await Linking.openURL(
      isIos ? `itms-apps://itunes.apple.com/app/id${appleAppId}` : `market://details?id=${googlePackageName}`,
    );
    return true;
  } catch {
    return false;
  }
};
