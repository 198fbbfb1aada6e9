import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';

import {strings} from './texts';

interface Props {
  /** Minutes, or a text to show as it is. */
  estimatedTime: number | string | undefined;
}

export const EstimatedDeliveryTime = ({estimatedTime}: Props) => (
  <View style={styles.row}>
    <Icon color={colors.grey300} name="time-outline" size={16} />
    <Text xxsBody grey300 style={styles.text}>
      {typeof estimatedTime === 'number' ? strings.APROX_TIME(estimatedTime) : estimatedTime}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', gap: spacingTokens.SPACING_XXS},
  text: {flexShrink: 1},
});
