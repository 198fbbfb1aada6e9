import {Animated, StyleSheet, View} from 'react-native';

import {colors, scale} from '@/app/styles';
import Gold from '@drawings/level-badge.svg';
import Bronze from '@drawings/level-badge_bronze.svg';
import Silver from '@drawings/level-badge_silver.svg';

/** Percent of the track. */
type Width = Animated.AnimatedInterpolation<string>;

const ICON_SIZE = scale(45);

const Track = ({width}: {width: Width}) => (
  <View style={styles.track}>
    <Animated.View style={[styles.fill, {width}]} />
  </View>
);

interface Props {
  widthSilverLevel: Width;
  widthGoldLevel: Width;
}

export const LevelProgressBar = ({widthSilverLevel, widthGoldLevel}: Props) => (
  <View style={styles.row}>
    <Bronze size={ICON_SIZE} />
    <Track width={widthSilverLevel} />
    <Silver size={ICON_SIZE} />
    <Track width={widthGoldLevel} />
    <Gold size={ICON_SIZE} />
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch'},
  track: {
    flex: 1,
    height: 8,
    marginHorizontal: 15,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.oceanGreenSoft,
  },
  fill: {height: '100%', borderRadius: 4, backgroundColor: colors.oceanGreen},
});
