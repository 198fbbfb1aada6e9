import {Linking} from 'react-native';
import Share, {type ShareSingleOptions} from 'react-native-share';

import {isIos} from '@/config/device';
import {buildMailUrl} from '@/utils/urls';

import type {ShareOptions, ShareTarget, ShareTo, StoreOptions} from './share.types';
import {openStorePage} from './storePage';

const isInstalled = async (target: ShareTarget, {googlePackageName}: StoreOptions) =>
  isIos
    ? Linking.canOpenURL(target === 'facebook' ? 'fb://' : `${target}://`)
    : (await Share.isPackageInstalled(googlePackageName)).isInstalled;

const open = (options: ShareOptions) => {
  // For mail, the library knows only Gmail on Android, and only accounts in Apple's own app on an iPhone.
  if (options.social === 'email') return Linking.openURL(buildMailUrl(options.title, options.message));
  // It takes an empty option for a value: an iPhone fails to read the file "", and Android opens a chat with nobody.
  const given = Object.entries(options).filter(([, value]) => value);
  return Share.shareSingle(Object.fromEntries(given) as unknown as ShareSingleOptions);
};

/** An app that isn't installed is offered in the system's store instead. */
export const shareTo: ShareTo = async (options, storeOptions) => {
  try {
    if (storeOptions && !(await isInstalled(options.social, storeOptions))) return await openStorePage(storeOptions);
    await open(options);
    return true;
  } catch {
    return false;
  }
};
