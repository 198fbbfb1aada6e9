import {isValidElement, type ReactElement} from 'react';
import {Image, StyleSheet} from 'react-native';

import type {SourceModel} from '@/utils/models';

import {RemoteImage} from './RemoteImage';
import type {RemoteImageProps} from './RemoteImage.types';

export interface PictureOptions extends Omit<RemoteImageProps, 'source'> {
  source?: SourceModel;
}

/** The app's own pictures are there at once; a remote one has to arrive first. */
export const isOwnPicture = (source?: SourceModel): source is number | ReactElement =>
  typeof source === 'number' || isValidElement(source);

/** A picture of any source, as large as its parent. A drawing keeps its own size. */
export const Picture = ({source, ...props}: PictureOptions) => {
  if (typeof source === 'number') return <Image {...props} source={source} style={StyleSheet.absoluteFill} />;
  if (isOwnPicture(source)) return source;
  return source?.uri ? <RemoteImage {...props} source={source} /> : null;
};
