import {StyleSheet} from 'react-native';

import {colors, scale, typography, verticalScale} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';

export const PLACEHOLDER_COLOR = `${colors.doveGray}80`;

const {lineHeight: _lineHeight, ...inputFont} = typography.xsBody;

export const styles = StyleSheet.create({
  container: {flexDirection: 'row', alignItems: 'center', height: verticalScale(42)},
  underline: {borderBottomWidth: 1, borderBottomColor: colors.alto},
  activeUnderline: {borderBottomColor: colors.success500},
  invalidUnderline: {borderBottomColor: colors.red},
  labelIcon: {width: scale(18), height: scale(18), marginRight: 10},
  labelElement: {marginRight: 10},
  rightIcon: {marginLeft: 10},
  input: {...inputFont, flex: 1, minWidth: 0, alignSelf: 'stretch', padding: 0, outlineStyle: 'solid', outlineWidth: 0},
  value: {...inputFont, flex: 1},
  // Space for an error, which grows with a long one instead of overlapping what follows.
  below: {flexDirection: 'row', minHeight: IS_SMALL_DEVICE ? 15 : 30, paddingTop: verticalScale(3)},
});
