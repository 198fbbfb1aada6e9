import {useEffect, useEffectEvent, useState} from 'react';
import {useStore} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {strings as home} from '@/config/texts/home';
import delivery from '@/store/delivery/actions';
import {LATER} from '@/store/delivery/methods';
import {isOffered} from '@/store/delivery/rules';
import {getSchedule, type Schedule} from '@/store/delivery/selectors';
import type {DraftChoice} from '@/store/delivery/types';
import {isUpcoming, type Slot} from '@/store/delivery/windows';
import type {RootState} from '@/store/types';
import {hasValidScheduledTime, type ScheduledDelivery} from '@/utils/addresses';
import {dateToShowFormat, diffDaysFromNow} from '@/utils/dates';

import {strings} from '../texts';

export interface SchedulingProps {
  /** Receives the slot while the order is wanted for later, and an empty one otherwise. */
  onScheduledTime?: (slot: ScheduledDelivery) => void;
  /** Sets the screen's error about a missing time. */
  setShowError?: (show: boolean) => void;
}

interface Options extends SchedulingProps {
  choice: DraftChoice;
}

/** The slot chosen here, or else one kept from before, if it can still be had from this place. */
const useSlot = ({store, type}: DraftChoice, chosen?: Slot): Slot | undefined => {
  const pending = useSelector(state => state.delivery.scheduledDelivery);
  const active = useSelector(state => state.cart.slot);
  return [chosen, pending, active].find((slot): slot is Slot => isOffered(slot, store, type));
};

/** Says that the window chosen before can't be kept, until the customer has chosen another or "now". */
const useLostTime = ({store, type}: DraftChoice, canSchedule: boolean): string | undefined => {
  const pending = useSelector(state => state.delivery.scheduledDelivery);
  if (!hasValidScheduledTime(pending) || (canSchedule && isOffered(pending, store, type))) return undefined;
  return isUpcoming(pending) ? home.REQUESTED_TIME_GONE() : home.REQUESTED_TIME_PASSED();
};

/** Holds the sheet with the windows, and keeps the store and the screen in step with the slot that is shown. */
export const useScheduledDelivery = ({choice, onScheduledTime, setShowError}: Options) => {
  const dispatch = useDispatch();
  const {getState} = useStore<RootState>();
  const canSchedule = useSelector(state => getSchedule(state, choice).windows.length > 0);
  const isLater = useSelector(state => state.delivery.typeDeliveryTime.id === LATER);
  const [visible, setVisible] = useState(false);
  const [{day, windows}, setSchedule] = useState<Schedule>({windows: []});
  const [chosen, setChosen] = useState<Slot>();

  const kept = useSlot(choice, chosen);
  const slot = canSchedule ? kept : undefined;
  const lostTime = useLostTime(choice, canSchedule);
  const scheduledTime = slot?.scheduledDeliveryTime.format ?? strings.CHOOSE_TIME();

  // Choosing another place also changes between now and later, without a press on either row.
  const wanted = isLater ? slot : undefined;
  const report = useEffectEvent(() => {
    if (wanted) dispatch(delivery.setSlot(wanted));
    onScheduledTime?.(wanted ?? {});
  });
  useEffect(() => {
    report();
  }, [wanted]);

  const {store} = choice;
  useEffect(() => {
    if (store?.id) dispatch(delivery.setActiveFutureOrderStore(store));
  }, [dispatch, store]);

  const handleDeliveryTimeInputPress = useStableCallback(() => {
    const schedule = getSchedule(getState(), choice);
    setSchedule(schedule);
    setVisible(schedule.windows.length > 0);
  });

  const isOfDay = slot && day && diffDaysFromNow(slot.scheduledDeliveryDay.date) === day.id;

  return {
    canSchedule,
    lostTime,
    visible,
    windows,
    /** The day that the sheet offers. */
    selectedDeliveryDay: day ?? slot?.scheduledDeliveryDay,
    /** "Hoy, 13:30 - 13:40". The day is named afresh, since "Mañana" becomes "Hoy" at midnight. */
    timeLabel: (slot ? strings.SELECTED_DAY(dateToShowFormat(slot.scheduledDeliveryDay.date)) : '') + scheduledTime,
    // Windows drop off the start of the list as time passes, so the slot's own index is no guide.
    selectedIndex: Math.max(isOfDay ? windows.findIndex(({format}) => format === scheduledTime) : 0, 0),
    handleDeliveryTimeInputPress,
    handleCloseModal: () => setVisible(false),
    updateDeliveryTime: (index: number) => {
      const window = windows[index];
      setVisible(false);
      if (!day || !window) return;
      setShowError?.(false);
      setChosen({scheduledDeliveryDay: day, scheduledDeliveryTime: window});
    },
  };
};
