import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import {strings} from '../../texts';

import {couponStyles} from './styles';

export const GuestCouponLogin = ({onPress}: {onPress: () => void}) => (
  <Touchable onPress={onPress} style={couponStyles.box}>
    <Text xsBodyBold success500 style={styles.label}>
      {strings.SUGGEST_LOG_IN()}
    </Text>
    <Icon color={colors.success500} name="chevron-forward" size={20} />
  </Touchable>
);

const styles = StyleSheet.create({
  label: {flex: 1},
});
