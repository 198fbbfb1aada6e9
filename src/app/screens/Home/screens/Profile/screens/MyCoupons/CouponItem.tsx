import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import Coupon from '@drawings/ic_coupon.svg';

import {strings} from './texts';

const ICON_SIZE = 32;

export const CouponItem = ({code}: {code: string}) => (
  <View accessible style={styles.row}>
    <Coupon size={ICON_SIZE} />
    <View style={styles.texts}>
      <Text xsBodyBold>{code}</Text>
      <Text xxsBody grey400>
        {strings.USED()}
      </Text>
    </View>
  </View>
);

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_MD,
    paddingHorizontal: SPACING_MD,
    paddingVertical: SPACING_SM,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.alto,
  },
  texts: {flex: 1},
});
