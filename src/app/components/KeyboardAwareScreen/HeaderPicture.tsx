import {Image} from 'expo-image';
import {LinearGradient} from 'expo-linear-gradient';
import {isValidElement} from 'react';
import {StyleProp, StyleSheet, View, ViewStyle} from 'react-native';

import {withPictureSource} from '@/app/components/withPictureSource';
import {changeColorOpacity, colors, scale} from '@/app/styles';
import type {SourceModel} from '@/utils/models';

interface Props {
  source?: SourceModel;
  /** What the picture fades into. */
  backgroundColor?: string;
  gradient?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Picture = ({source, backgroundColor = colors.wildSand, gradient, style}: Props) =>
  source !== undefined && (
    <View style={[styles.frame, style]}>
      {isValidElement(source) ? source : <Image contentFit="cover" source={source} style={StyleSheet.absoluteFill} />}
      {gradient && (
        <LinearGradient
          colors={[changeColorOpacity(backgroundColor), backgroundColor]}
          style={StyleSheet.absoluteFill}
        />
      )}
    </View>
  );

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    top: 0,
    left: 0,
    width: '100%',
    height: scale(250),
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});

export const HeaderPicture = withPictureSource(Picture);
