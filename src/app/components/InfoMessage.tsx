import {StyleSheet, View} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';

import {Icon} from './Icon';
import {Text} from './Text';

/** A box with a hint. */
export const InfoMessage = ({message}: {message: string}) => (
  <View style={styles.box}>
    <Icon color={colors.grey300} name="information-circle-outline" size={20} />
    <Text style={styles.message} xxsBody>
      {message}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacingTokens.SPACING_XS,
    width: '100%',
    padding: spacingTokens.SPACING_XS,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.grey50,
  },
  message: {flex: 1},
});
