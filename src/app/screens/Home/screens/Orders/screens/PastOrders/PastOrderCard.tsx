import {memo} from 'react';
import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Separator} from '@/app/components/Separator';
import {Text} from '@/app/components/Text';
import {MIN_TOUCH_SIZE} from '@/app/components/Touchable/types';
import {colors, spacingTokens} from '@/app/styles';
import {groupOrderItems} from '@/store/order/items';
import {localDateFormat} from '@/utils/dates';
import {formatMoney} from '@/utils/format';

import {CardSection} from '../../components/CardSection';
import {OrderCard} from '../../components/OrderCard';
import {strings} from '../../texts';

import {PastOrderItemRow} from './PastOrderItemRow';
import type {PastOrderCardProps} from './types';

/** An earlier order, with the lines of the same product merged. */
export const PastOrderCard = memo(function PastOrderCard({order, onRepeatOrder}: PastOrderCardProps) {
  const lines = groupOrderItems(order.items);
  const date = localDateFormat(order.createdAt);

  return (
    <OrderCard padded style={styles.card}>
      <Separator text={date} />
      {lines.map((item, index) => (
        <PastOrderItemRow key={index} item={item} />
      ))}
      <Text right sBodyBold>
        {strings.TOTAL(formatMoney(order.totalPrice).trim())}
      </Text>
      <CardSection style={styles.footer}>
        <IconButton
          borderless
          accessibilityLabel={`${strings.REPEAT_ORDER()}: ${date}`}
          style={styles.button}
          textStyle={styles.buttonText}
          title={strings.REPEAT_ORDER()}
          onPress={() => onRepeatOrder(lines)}
        />
      </CardSection>
    </OrderCard>
  );
});

const {SPACING_XXS} = spacingTokens;

const styles = StyleSheet.create({
  card: {paddingBottom: SPACING_XXS},
  footer: {paddingTop: SPACING_XXS},
  button: {minHeight: MIN_TOUCH_SIZE},
  buttonText: {color: colors.basil500},
});
