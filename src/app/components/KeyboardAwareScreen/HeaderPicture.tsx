import {LinearGradient} from 'expo-linear-gradient';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {Picture} from '@/app/components/Picture';
import {withPictureSource} from '@/app/components/withPictureSource';
import {changeColorOpacity, colors, scale} from '@/app/styles';
import type {SourceModel} from '@/utils/models';

interface Props {
  source?: SourceModel;
  /** What the image fades into. */
  backgroundColor?: string;
  gradient?: boolean;
  style?: StyleProp<ViewStyle>;
}

const FadingPicture = ({source, backgroundColor = colors.wildSand, gradient, style}: Props) =>
  source !== undefined && (
    <View style={[styles.frame, style]}>
      <Picture source={source} />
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

export const HeaderPicture = withPictureSource(FadingPicture);
