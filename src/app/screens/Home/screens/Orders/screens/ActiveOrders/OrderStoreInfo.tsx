import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {BusinessHoursList} from '@/app/components/ConnectedDialog/components/BusinessHours/BusinessHoursList';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {spacingTokens} from '@/app/styles';
import {callPhone} from '@/platform/dialer';
import {normalizeSchedules} from '@/store/delivery/schedules';
import type {Store} from '@/store/delivery/types';
import Shop from '@drawings/ic_shop_enable.svg';

import {strings} from '../../texts';

import {ExpandableSection} from './ExpandableSection';

/** Where the order is made, and how to call them. */
export const OrderStoreInfo = memo(function OrderStoreInfo({store}: {store: Store}) {
  const {name, textAddress, businessHours, phone} = store;
  return (
    <ExpandableSection title={strings.STORE_DATA()}>
      <View style={styles.body}>
        <View style={styles.nameRow}>
          <Shop size={28} />
          <Text xsBodyBold style={styles.name} textProps={{numberOfLines: 1}}>
            {name}
          </Text>
        </View>
        <Text xxsBody grey400>
          {textAddress}
        </Text>
        <BusinessHoursList data={normalizeSchedules(businessHours)} />
        {!!phone && (
          <IconButton link leftIconName="call" style={styles.phone} title={phone} onPress={() => callPhone(phone)} />
        )}
      </View>
    </ExpandableSection>
  );
});

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  body: {gap: SPACING_XS},
  nameRow: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
  name: {flex: 1},
  phone: {alignSelf: 'flex-start', minHeight: MIN_TOUCH_SIZE},
});
