import {StyleSheet} from 'react-native';

import {colors, scale, spacingTokens} from '@/app/styles';

export const TIP_SELECTOR_WIDTH = scale(50);

export const optionStyles = StyleSheet.create({
  option: {
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: TIP_SELECTOR_WIDTH,
    minHeight: 48,
    paddingHorizontal: spacingTokens.SPACING_XXS,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey100,
    backgroundColor: colors.white,
  },
  selected: {borderColor: colors.success500, boxShadow: `0 0 3px 1px ${colors.success500}`},
  text: {lineHeight: 17, textAlign: 'center'},
  selectedText: {color: colors.success700},
});
