import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {moderateScale} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import type {Picture} from '@/store/menu/types';
import {shouldShowRebranding} from '@/store/settings/flags';
import type {RemoteSource} from '@/utils/models';
import {sizeImage} from '@/utils/products';

import {PressArea} from '../PressArea';

import {MultiplierTag} from './MultiplierTag';

interface Props {
  pictures?: readonly Picture[];
  /** Shown instead of `pictures`. */
  image?: RemoteSource | null;
  multiplier?: number;
  isSelected?: boolean;
  isCrossSelling?: boolean;
  isCompactCard?: boolean;
  isBlurred?: boolean;
  imageContainerStyle?: StyleProp<ViewStyle>;
  onPress?: () => void;
  /** Laid over the image. */
  children?: ReactNode;
}

const BLUR_RADIUS = 3;

/** A card's image. Its frame has a fixed size, so nothing moves when the image arrives. */
export const MenuCardImage = ({
  pictures,
  image,
  multiplier = 1,
  isSelected,
  isCrossSelling,
  isCompactCard,
  isBlurred,
  imageContainerStyle,
  onPress,
  children,
}: Props) => {
  const isRebranded = useFlag(shouldShowRebranding);
  const rebranded = isCompactCard ? styles.compact : styles.rebranded;
  const Frame = onPress ? PressArea : View;

  return (
    <Frame
      {...(onPress && {onPress})}
      style={[styles.frame, isRebranded ? rebranded : styles.classic, imageContainerStyle]}
    >
      <LoadableImage
        thumbnail
        blurRadius={isBlurred ? BLUR_RADIUS : undefined}
        isCompactCard={isCompactCard}
        pictures={pictures}
        sizeImage={sizeImage.LARGE}
        source={image ? {priority: 'high', ...image} : undefined}
        style={[StyleSheet.absoluteFill, isSelected && styles.selected]}
      />
      {multiplier > 1 && !isCrossSelling && <MultiplierTag multiplier={multiplier} />}
      {children}
    </Frame>
  );
};

const styles = StyleSheet.create({
  frame: {overflow: 'hidden'},
  classic: {height: moderateScale(120), marginBottom: 16, borderRadius: 4},
  rebranded: {height: 130, marginBottom: 16, borderTopLeftRadius: 4, borderTopRightRadius: 4},
  compact: {height: 130, borderTopLeftRadius: 8, borderBottomLeftRadius: 8},
  selected: {opacity: 0.7},
});
