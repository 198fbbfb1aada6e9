import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {WheelSheet} from '@/app/components/WheelPicker/WheelSheet';
import {spacingTokens} from '@/app/styles';
import {getDeliveryWaitTime, isDelivery} from '@/store/delivery/methods';
import type {DraftChoice} from '@/store/delivery/types';

import {DeliveryWarning} from '../DeliveryWarning';
import {strings} from '../texts';

import {OrderTimeOptions} from './OrderTimeOptions';
import {StoreStatusTag} from './StoreStatusTag';
import {type SchedulingProps, useScheduledDelivery} from './useScheduledDelivery';

export type {SchedulingProps};

interface Props extends SchedulingProps {
  choice: DraftChoice;
}

/** Asks when the order is wanted from a store: as soon as possible, or in a later window. */
export const ScheduleDeliverySelector = (props: Props) => {
  const {store, type} = props.choice;
  const {canSchedule, lostTime, ...schedule} = useScheduledDelivery(props);
  const isOpenStore = Boolean(store?.open);
  const canOrder = isOpenStore || canSchedule;
  // A pick-up place's card already names the store and its wait.
  const isPickUp = !isDelivery(type);

  return (
    <View style={styles.selector}>
      {!isPickUp && store?.name ? (
        <View style={styles.store}>
          <Text xsBodyBold style={styles.name}>
            {strings.NAME_STORE(store.name)}
          </Text>
          <StoreStatusTag isOpenStore={isOpenStore} />
        </View>
      ) : null}
      {canOrder && lostTime && <DeliveryWarning text={lostTime} />}
      {canOrder ? (
        <OrderTimeOptions
          canSchedule={canSchedule}
          deliveryWaitTime={isPickUp ? undefined : getDeliveryWaitTime(type, store)}
          isOpenStore={isOpenStore}
          method={type}
          onChooseTime={schedule.handleDeliveryTimeInputPress}
          timeLabel={schedule.timeLabel}
        />
      ) : (
        <DeliveryWarning text={strings.FUTURE_ORDER_NOT_ENABLED()} />
      )}
      <WheelSheet
        accessibilityLabel={strings.CHOOSE_TIME()}
        cancelTitle={strings.CANCEL()}
        confirmTitle={strings.CONFIRM()}
        initialIndex={schedule.selectedIndex}
        onCancel={schedule.handleCloseModal}
        onConfirm={schedule.updateDeliveryTime}
        options={schedule.windows.map(({format}) => format)}
        title={schedule.selectedDeliveryDay?.name}
        visible={schedule.visible}
      />
    </View>
  );
};

const {SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  selector: {gap: SPACING_XS},
  store: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
  name: {flex: 1},
});
