import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import {isChile} from '@/config/country';
import {orderText} from '@/store/order/progress';
import {isKnownStatus, orderStatus} from '@/store/order/status';

import {getTimeText, isAwaited, type TimedOrder, type WaitTimes} from '../timeText';

interface Props {
  order: TimedOrder;
  store?: WaitTimes;
}

const DATE_OR_TIME = /(\d\d[:/]\d\d)/;

/** What is happening to the order, and when to expect it. */
export const OrderTime = ({order, store}: Props) => {
  if (!isKnownStatus(order.status)) return null;
  const isScheduled = order.forLater && isAwaited(order.status);
  const statusText = orderText(isScheduled ? orderStatus.SCHEDULE : order.status);
  const timeText = getTimeText(order, store);

  return (
    <View aria-live="polite" style={styles.block}>
      <Announcement onlyChanges>{statusText}</Announcement>
      {!!statusText && (
        <Text center sHeading={isChile} sBodyBold={!isChile} grey500 textProps={{role: 'heading'}}>
          {statusText}
        </Text>
      )}
      {!!timeText && (
        <Text center xsBody={!isChile} xxsBody={isChile} grey300>
          {timeText.split(DATE_OR_TIME).map((part, index) =>
            index % 2 === 0 ? (
              part
            ) : (
              <Text key={index} xsBodyBold basil500>
                {part}
              </Text>
            ),
          )}
        </Text>
      )}
    </View>
  );
};

const {SPACING_XXS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({block: {gap: SPACING_XXS, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_MD}});
