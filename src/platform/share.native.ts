import {Linking} from 'react-native';
import Share, {type ShareSingleOptions} from 'react-native-share';

import {isIos} from '@/config/device';

import type {ShareTarget, ShareTo, StoreOptions} from './share.types';
import {openStorePage} from './storePage';

const isInstalled = async (target: ShareTarget, {googlePackageName}: StoreOptions) =>
  isIos
    ? Linking.canOpenURL(target === 'facebook' ? 'fb://' : `${target}://`)
    : (await Share.isPackageInstalled(googlePackageName)).isInstalled;

/** An app that isn't installed is offered in the system's store instead. */
export const shareTo: ShareTo = async (options, storeOptions) => {
  try {
    if (storeOptions && !(await isInstalled(options.social, storeOptions))) return await openStorePage(storeOptions);
    // The library crashes on Android without a `url`.
    await Share.shareSingle({url: '', subject: options.title, ...options} as ShareSingleOptions);
    return true;
  } catch {
    return false;
  }
};
