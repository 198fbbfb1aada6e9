import {Image} from 'expo-image';
import {StyleSheet} from 'react-native';

import {isIos} from '@/config/device';

import type {RemoteImageProps} from './RemoteImage.types';

/** Loads an image that is about to be shown. On Android its view would start a second download of it. */
export const prefetchImage = (uri: string) => {
  if (isIos) void Image.prefetch(uri);
};

/** Fills its parent, and caches the image on the device. */
export const RemoteImage = ({
  source: {uri, priority},
  resizeMode = 'cover',
  blurRadius,
  accessibilityLabel,
  onLoad,
  onError,
}: RemoteImageProps) => (
  <Image
    accessible={!!accessibilityLabel}
    alt={accessibilityLabel}
    blurRadius={blurRadius}
    contentFit={resizeMode === 'stretch' ? 'fill' : resizeMode}
    onError={onError}
    onLoad={onLoad}
    priority={priority}
    source={uri}
    style={StyleSheet.absoluteFill}
  />
);
