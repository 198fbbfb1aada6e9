import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {WheelSheet} from '@/app/components/WheelPicker/WheelSheet';
import {deliveryTimeOptions} from '@/app/screens/Auth/screens/PickUpOrDelivery/constants';
import {spacingTokens} from '@/app/styles';
import {getDeliveryWaitTime, NOW} from '@/store/delivery/methods';
import type {DraftChoice, Store} from '@/store/delivery/types';

import {strings} from '../../texts';
import {DeliveryWarning} from '../DeliveryWarning';

import {OrderTimeOptions} from './OrderTimeOptions';
import {StoreStatusTag} from './StoreStatusTag';
import {type SchedulingProps, useScheduledDelivery} from './useScheduledDelivery';

export type {SchedulingProps};

interface Props extends SchedulingProps {
  store?: Store | null;
  /** Under a store's card, which already names the store and its wait. */
  isPickUp?: boolean;
  selectedMethod?: DraftChoice;
}

/** Asks when the order is wanted from a store: as soon as possible, or in a later window. */
export const ScheduleDeliverySelector = ({selectedMethod, ...props}: Props) => {
  const {store, isPickUp} = props;
  const {showFutureOrders, ...schedule} = useScheduledDelivery(props);
  const isOpenStore = Boolean(store?.open);

  return (
    <View style={styles.selector}>
      {!isPickUp && Boolean(store?.name) && (
        <View style={styles.store}>
          <Text xsBodyBold style={styles.name}>
            {strings.NAME_STORE(store?.name)}
          </Text>
          <StoreStatusTag isOpenStore={isOpenStore} />
        </View>
      )}
      {isOpenStore || showFutureOrders ? (
        <OrderTimeOptions
          deliveryWaitTime={isPickUp ? undefined : getDeliveryWaitTime(selectedMethod?.type, selectedMethod?.store)}
          isOpenStore={isOpenStore}
          onChooseTime={schedule.handleDeliveryTimeInputPress}
          options={deliveryTimeOptions.filter(({id}) => showFutureOrders || (id === NOW && !isPickUp))}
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
