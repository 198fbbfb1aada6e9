import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import {deliveryDateTimeFormat, isUpcoming, type Slot} from '@/store/delivery/windows';
import payment from '@/store/payment/actions';

import {DeliveryTimeView} from './DeliveryTimeView';

/** Chooses between delivery as soon as possible and at a set time, which can only be paid online. */
const DeliveryTime = ({navigation, params: {selectedPaymentMethod, onSubmit}}: ScreenProps<'DeliveryTime'>) => {
  const dispatch = useDispatch();
  const hasLeft = useHasLeftScreen();
  const deliveryWaitTime = useSelector(state => state.delivery.selectedStore?.deliveryWaitTime);
  const current = useSelector(state => state.cart.slot);
  const [chosen, setChosen] = useState<Slot>();
  const slot = [chosen, current].find(isUpcoming);
  const [isScheduled, setScheduled] = useState(Boolean(slot));

  const schedule = () =>
    navigation.navigate('ScheduleDeliveryTime', {
      selectedDeliveryDay: slot?.scheduledDeliveryDay,
      selectedDeliveryTime: slot?.scheduledDeliveryTime,
      onSubmit: ({selectedDeliveryDay, selectedDeliveryTime}) => {
        setChosen({scheduledDeliveryDay: selectedDeliveryDay, scheduledDeliveryTime: selectedDeliveryTime});
        setScheduled(true);
      },
    });

  const confirm = () => {
    if (hasLeft) return;
    const asksForPayment = slot ? !selectedPaymentMethod?.isOnline : !selectedPaymentMethod;
    if (slot) {
      const wanted = isScheduled ? slot : undefined;
      dispatch(cart.schedule(wanted));
      onSubmit?.(wanted);
      if (asksForPayment) dispatch(payment.updatePaymentMethod());
    }
    navigation.goBack();
    if (asksForPayment) navigation.navigate('ModalPaymentMethods');
  };

  return (
    <DeliveryTimeView
      deliveryWaitTime={deliveryWaitTime}
      isScheduled={isScheduled}
      onConfirm={confirm}
      onInTheMoment={() => setScheduled(false)}
      onSchedule={schedule}
      scheduledTime={slot && deliveryDateTimeFormat(slot)}
    />
  );
};

export default DeliveryTime;
