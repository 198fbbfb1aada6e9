import {useEffect, useEffectEvent, useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import {LATER} from '@/store/delivery/methods';
import {takesNoOrders} from '@/store/delivery/rules';
import {shouldShowFutureOrdersSelector} from '@/store/delivery/selectors';
import type {Store} from '@/store/delivery/types';
import {isUpcoming, isWithinHours, type Slot, toRequestedTime} from '@/store/delivery/windows';
import type {ScheduledDelivery} from '@/utils/addresses';
import {dateToShowFormat, diffDaysFromNow} from '@/utils/dates';

import {strings} from '../../texts';

import {getScheduleInfo, type ScheduleInfo} from './getScheduleInfo';

export interface SchedulingProps {
  /** Receives the slot while the order is wanted for later, and an empty one otherwise. */
  onScheduledTime?: (slot: ScheduledDelivery) => void;
  /** Sets the screen's error about a missing time. */
  setShowError?: (show: boolean) => void;
}

interface Options extends SchedulingProps {
  store?: Store | null;
  isPickUp?: boolean;
}

/** The slot chosen here, or else one kept from before, unless it has begun or the store is closed by then. */
const useSlot = (chosen?: Slot, store?: Store | null): Slot | undefined => {
  const pending = useSelector(state => state.delivery.scheduledDelivery);
  const active = useSelector(state => state.auth.activeAddress.scheduledTime);
  return [chosen, pending, active].filter(isUpcoming).find(slot => isWithinHours(slot, store));
};

/** Holds the sheet with the windows, and keeps the store and the screen in step with the slot that is shown. */
export const useScheduledDelivery = ({store, isPickUp, onScheduledTime, setShowError}: Options) => {
  const dispatch = useDispatch();
  const maxHoursOrderDelay = useSelector(state => state.settings.orderSettings.maxHoursOrderDelay);
  const showFutureOrders = useSelector(shouldShowFutureOrdersSelector) && !takesNoOrders(store);
  const isLater = useSelector(state => state.delivery.typeDeliveryTime.id === LATER);
  const [visible, setVisible] = useState(false);
  const [{day, windows}, setSchedule] = useState<ScheduleInfo>({windows: []});
  const [chosen, setChosen] = useState<Slot>();

  const kept = useSlot(chosen, store);
  const slot = showFutureOrders ? kept : undefined;
  const scheduledTime = slot?.scheduledDeliveryTime.format ?? strings.CHOOSE_TIME();

  const apply = (wanted: Slot) => {
    dispatch(delivery.setScheduledDelivery(wanted));
    dispatch(delivery.setRequestedTime(toRequestedTime(wanted)));
    onScheduledTime?.(wanted);
  };

  // Choosing another place also changes between now and later, without a press on either row.
  const wanted = isLater ? slot : undefined;
  const report = useEffectEvent(() => (wanted ? apply(wanted) : onScheduledTime?.({})));
  useEffect(() => {
    report();
  }, [wanted]);

  useEffect(() => {
    dispatch(delivery.setCurrentScheduleTime(scheduledTime));
    if (scheduledTime === strings.CHOOSE_TIME()) dispatch(delivery.setRequestedTime(null));
  }, [dispatch, scheduledTime]);

  useEffect(() => {
    if (store?.id) dispatch(delivery.setActiveFutureOrderStore(store));
  }, [dispatch, store]);

  const isOfDay = slot && day && diffDaysFromNow(slot.scheduledDeliveryDay.date) === day.id;

  return {
    showFutureOrders,
    visible,
    windows,
    /** The day that the sheet offers. */
    selectedDeliveryDay: day ?? slot?.scheduledDeliveryDay,
    /** "Hoy, 13:30 - 13:40". The day is named afresh, since "Mañana" becomes "Hoy" at midnight. */
    timeLabel: (slot ? strings.SELECTED_DAY(dateToShowFormat(slot.scheduledDeliveryDay.date)) : '') + scheduledTime,
    // Windows drop off the start of the list as time passes, so the slot's own index is no guide.
    selectedIndex: Math.max(isOfDay ? windows.findIndex(({format}) => format === scheduledTime) : 0, 0),
    handleDeliveryTimeInputPress: () => {
      setSchedule(getScheduleInfo({store, isPickUp, maxHoursOrderDelay}));
      setVisible(true);
    },
    handleCloseModal: () => setVisible(false),
    updateDeliveryTime: (index: number) => {
      const window = windows[index];
      setVisible(false);
      if (!day || !window) return;
      const confirmed = {scheduledDeliveryDay: day, scheduledDeliveryTime: window};
      setShowError?.(false);
      setChosen(confirmed);
      dispatch(delivery.setDeliveryTime(confirmed));
      apply(confirmed);
    },
  };
};
