import type {PropsWithChildren} from 'react';
import {StyleSheet, View} from 'react-native';

import {useScreenBlur} from './screenBlur';

/** Holds the screens, and blurs them for `useBlurredScreens`. */
export const BlurrableScreens = ({children}: PropsWithChildren) => {
  const radius = useScreenBlur();
  return <View style={[styles.screens, radius > 0 && {filter: `blur(${radius}px)`}]}>{children}</View>;
};

const styles = StyleSheet.create({screens: {flex: 1}});
