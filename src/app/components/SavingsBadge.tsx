import {StyleSheet, View} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';

import {Icon} from './Icon';
import {Text} from './Text';

/** Highlights what the cart's offers save. */
export const SavingsBadge = ({text}: {text: string}) => (
  <View style={styles.badge}>
    <Icon color={colors.basil500} name="sparkles" size={14} />
    <Text xxsBodyBold basil500 style={styles.text}>
      {text}
    </Text>
  </View>
);

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_XS,
    paddingVertical: SPACING_XXS,
    paddingHorizontal: SPACING_XS,
    borderRadius: 4,
    backgroundColor: colors.pepperoncini100,
  },
  text: {flexShrink: 1},
});
