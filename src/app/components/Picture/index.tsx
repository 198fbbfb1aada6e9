import {isValidElement, type ReactElement} from 'react';
import {Image, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import type {DrawingComponent, SourceModel} from '@/utils/models';

import {RemoteImage} from './RemoteImage';
import type {RemoteImageProps} from './RemoteImage.types';

export interface PictureOptions extends Omit<RemoteImageProps, 'source'> {
  source?: SourceModel | null;
}

interface Props extends PictureOptions {
  /** Tints an SVG illustration. */
  color?: string;
  /** Sets the image's size; without it the image fills its parent. */
  style?: StyleProp<ViewStyle>;
}

/** Bundled images are available at once; a remote one has to load first. */
export const isBundledImage = (source?: SourceModel | null): source is number | DrawingComponent | ReactElement =>
  typeof source === 'number' || typeof source === 'function' || isValidElement(source);

const PictureContent = ({source: Source, color, ...props}: Omit<Props, 'style'>) => {
  if (typeof Source === 'function') {
    return <Source color={color} height="100%" style={StyleSheet.absoluteFill} width="100%" />;
  }
  if (typeof Source === 'number') return <Image {...props} source={Source} style={StyleSheet.absoluteFill} />;
  return !isBundledImage(Source) && Source?.uri ? <RemoteImage {...props} source={Source} /> : null;
};

/** An image from any source. An element is rendered as is, ignoring the style. */
export const Picture = ({style, ...props}: Props) => {
  const {source} = props;
  if (!source || isValidElement(source)) return source;
  const picture = <PictureContent {...props} />;
  return style ? <View style={style}>{picture}</View> : picture;
};
