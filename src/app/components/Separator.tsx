import type {ReactElement} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';

import {Text} from './Text';

interface Props {
  text?: string;
  textStyle?: StyleProp<TextStyle>;
  /** Renders the content between the label and the line. */
  rightComponent?: () => ReactElement | null;
  separatorStyle?: StyleProp<ViewStyle>;
  /** Leaves the line's look to `separatorStyle` alone. */
  isCrossSelling?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** A thin line across the screen, with a label at its beginning when it opens a section. */
export const Separator = ({text, textStyle, rightComponent, separatorStyle, isCrossSelling, style}: Props) => (
  <View style={[separatorStyles.container, style]}>
    {Boolean(text) && (
      <Text xsBodyBold style={[separatorStyles.text, textStyle]}>
        {text}
      </Text>
    )}
    {rightComponent?.()}
    <View
      style={[
        Boolean(text) && separatorStyles.separatorWithText,
        !isCrossSelling && separatorStyles.graySeparator,
        separatorStyle,
      ]}
    />
  </View>
);

const separatorStyles = StyleSheet.create({
  container: {flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', justifyContent: 'center'},
  graySeparator: {backgroundColor: colors.separator, height: 1, flex: 1, width: '100%', alignSelf: 'center'},
  separatorWithText: {marginLeft: 10},
  text: {flexShrink: 1},
});
