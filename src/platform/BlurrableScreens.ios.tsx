import {BlurView} from 'expo-blur';
import type {PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';

import {useScreenBlur} from './screenBlur';

/** At an intensity of 100, iOS blurs by about 25 points. */
const INTENSITY_PER_POINT = 4;

/** iOS can't blur a view itself, only what lies behind one. */
export const BlurrableScreens = ({children}: PropsWithChildren) => {
  const radius = useScreenBlur();
  return (
    <View style={styles.screens}>
      {children}
      {radius > 0 && <BlurView intensity={radius * INTENSITY_PER_POINT} style={StyleSheet.absoluteFill} />}
    </View>
  );
};

const styles = StyleSheet.create({screens: {flex: 1}});
