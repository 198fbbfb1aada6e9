import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {OrderItem} from '@/store/order/types';

import {strings} from '../texts';

interface Props {
  item: OrderItem;
  /** Follows the quantity. */
  children?: ReactNode;
}

/** A line of an order in Chile's summary and history. */
export const CompactOrderLine = ({item: {name, description, quantity, receiver}, children}: Props) => {
  const details =
    receiver?.name && receiver.email ? strings.GIFT_CARD_RECEIVER(receiver.name, receiver.email) : description;

  return (
    <View style={styles.line}>
      <View style={styles.names}>
        <Text xsHeading grey500 style={styles.name}>
          {name}
        </Text>
        {!!details && (
          <Text xxsBody grey300>
            {details}
          </Text>
        )}
      </View>
      <View style={styles.amounts}>
        <Text xxsBody grey300>{`x${quantity ?? 1}`}</Text>
        {children}
      </View>
    </View>
  );
};

const {SPACING_SM} = spacingTokens;

const NAME_HEIGHT = 24;

const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'flex-start', gap: SPACING_SM},
  names: {flex: 1},
  name: {lineHeight: NAME_HEIGHT},
  amounts: {minHeight: NAME_HEIGHT, flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
});
