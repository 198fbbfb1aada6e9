import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {localDateFormat} from '@/utils/dates';
import {formatMoney} from '@/utils/format';

import {CardSection} from '../../components/CardSection';
import {CompactOrderLine} from '../../components/CompactOrderLine';
import {OrderCard} from '../../components/OrderCard';
import {strings} from '../../texts';

import type {PastOrderCardProps} from './types';

/** Chile's card, which lists the lines as they were ordered. */
export const CompactPastOrderCard = memo(function CompactPastOrderCard({order, onRepeatOrder}: PastOrderCardProps) {
  const date = localDateFormat(order.createdAt);

  return (
    <OrderCard padded>
      <Text xxsBody grey300 textProps={{role: 'heading'}}>
        {date}
      </Text>
      <CardSection>
        {order.items.map((item, index) => (
          <CompactOrderLine key={index} item={item} />
        ))}
      </CardSection>
      <CardSection style={styles.footer}>
        <Text xsLabel grey500>{`${strings.TOTAL_PIN()} ${formatMoney(order.totalPrice)}`}</Text>
        <IconButton
          small
          secondary
          accessibilityLabel={`${strings.REPEAT_ORDER()}: ${date}`}
          style={styles.button}
          title={strings.REPEAT_ORDER()}
          onPress={() => onRepeatOrder(order.items)}
        />
      </CardSection>
    </OrderCard>
  );
});

const styles = StyleSheet.create({
  footer: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between'},
  button: {minHeight: MIN_TOUCH_SIZE},
});
