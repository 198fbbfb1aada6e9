import {type StyleProp, StyleSheet, Text, type TextStyle} from 'react-native';

import {ICONS} from '@/app/styles/fonts';
import {glyphs, type IconName} from '@/config/icons';

interface Props {
  name: IconName;
  size?: number;
  color?: string;
  style?: StyleProp<TextStyle>;
}

/** A glyph of the app's icon font. Screen readers skip it: the adjacent text or the button's label says the same. */
export const Icon = ({name, size, color, style}: Props) => (
  <Text aria-hidden allowFontScaling={false} selectable={false} style={[{fontSize: size, color}, style, styles.glyph]}>
    {String.fromCodePoint(glyphs[name])}
  </Text>
);

const styles = StyleSheet.create({
  glyph: {fontFamily: ICONS, fontWeight: 'normal', fontStyle: 'normal', textTransform: 'none'},
});
