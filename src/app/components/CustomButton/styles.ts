import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';
import {BOLD, fontMaker} from '@/app/styles/fonts';

/** The variants of `CustomButton`. Order matters: when two conflict, the later one here wins. */
export const buttonVariants = [
  'borderless',
  'primaryBtn',
  'secondaryBtn',
  'disabled',
  'bold',
  'error',
  'center',
  'left',
  'right',
  'normal',
  'uppercase',
  'capitalize',
] as const;

export const customButtonStyles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 50,
    borderRadius: 4,
  },
  loadingContainer: {justifyContent: 'center'},
  primaryBtn: {backgroundColor: colors.oceanGreen, borderRadius: 4},
  secondaryBtn: {borderWidth: 2, borderColor: colors.alto, backgroundColor: colors.white},
  disabled: {backgroundColor: colors.alto, borderWidth: 0},
  borderless: {borderWidth: 0, backgroundColor: colors.transparent, height: 30, width: 'auto'},
  borderlessWrapper: {width: 'auto'},
  centerContainer: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8},
  icon: {width: 30, height: 30},
  leftComponent: {flex: 0.25, justifyContent: 'center', marginHorizontal: 10, alignItems: 'flex-start'},
  rightComponent: {flex: 0.25, justifyContent: 'center', marginHorizontal: 10, alignItems: 'flex-end'},
});

const {fontFamily, fontWeight} = fontMaker({weight: BOLD});

export const titleStyles = StyleSheet.create({
  borderlessText: {textDecorationLine: 'none', color: colors.success500},
  boldText: {fontFamily, fontWeight},
});
