import {StyleSheet} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';

export const couponStyles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: spacingTokens.SPACING_SM,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey100,
  },
});
