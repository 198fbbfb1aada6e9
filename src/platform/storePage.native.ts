import {Linking} from 'react-native';

import {isIos, storeOptions} from '@/config/device';

import type {StoreOptions} from './share.types';

/** Opens an app's page in the system's store, by default our own. Returns whether that worked. */
export const openStorePage = async ({appleAppId, googlePackageName}: StoreOptions = storeOptions): Promise<boolean> => {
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
