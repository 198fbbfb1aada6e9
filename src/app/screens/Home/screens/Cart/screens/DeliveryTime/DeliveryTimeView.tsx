import {StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {EstimatedDeliveryTime} from '@/app/components/EstimatedDeliveryTime';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import Flash from '@drawings/ic_flash.svg';
import Time from '@drawings/ic_time.svg';

import {DeliveryTimeOption} from './DeliveryTimeOption';
import {strings} from './texts';

interface Props {
  deliveryWaitTime?: number;
  isScheduled: boolean;
  /** The day and the window, once there is one. */
  scheduledTime?: string;
  onInTheMoment: () => void;
  onSchedule: () => void;
  onConfirm: () => void;
}

export const DeliveryTimeView = ({
  deliveryWaitTime,
  isScheduled,
  scheduledTime,
  onInTheMoment,
  onSchedule,
  onConfirm,
}: Props) => (
  <BottomInset style={styles.screen}>
    <View role="radiogroup" style={styles.options}>
      <DeliveryTimeOption
        iconSource={Flash}
        onPress={onInTheMoment}
        selected={!isScheduled}
        title={strings.IN_THE_MOMENT()}
      >
        <EstimatedDeliveryTime estimatedTime={deliveryWaitTime} />
      </DeliveryTimeOption>
      <DeliveryTimeOption
        iconSource={Time}
        onPress={onSchedule}
        selected={isScheduled}
        title={strings.SCHEDULED_DELIVERY()}
      >
        <Text xxsBody grey300>
          {scheduledTime ?? strings.WAIT_TIME()}
        </Text>
      </DeliveryTimeOption>
    </View>
    <IconButton large primary onPress={() => onConfirm()} style={styles.button} title={strings.CONFIRM()} />
  </BottomInset>
);

const {SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1},
  options: {flex: 1, gap: SPACING_MD, padding: SPACING_MD},
  button: {margin: SPACING_MD},
});
