import {Linking} from 'react-native';

import {isIos} from '@/config/device';
import {showSystemAlert} from '@/platform/alert';
import {buildAppleMapsFromToUrl, buildGoogleMapsFromToUrl, IOS_GOOGLE_SCHEMA, type Place} from '@/utils/maps';

import {strings} from './texts';

/** Opens the route in a maps app: on iOS in Google's if it is installed, otherwise in Apple's. */
export const openDirections = async (from: Place | undefined, to: Place): Promise<void> => {
  try {
    const hasGoogleMaps = !isIos || (await Linking.canOpenURL(IOS_GOOGLE_SCHEMA));
    const buildUrl = hasGoogleMaps ? buildGoogleMapsFromToUrl : buildAppleMapsFromToUrl;
    await Linking.openURL(buildUrl(from, to));
  } catch (error) {
    showSystemAlert({title: strings.MAP_ERROR(), message: error instanceof Error ? error.message : String(error)});
  }
};
