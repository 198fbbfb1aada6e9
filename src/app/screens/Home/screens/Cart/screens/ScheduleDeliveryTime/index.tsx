import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useHasLeftScreen} from '@/app/navigation/screenNavigation';
import {useSelector} from '@/app/useSelector';
import {
  deliveryBusinessHoursSelector,
  deliveryDaysSelector,
  deliveryRangesSelector,
  enabledDaysSelector,
} from '@/store/delivery/selectors';
import {toScheduledWindows} from '@/store/delivery/windows';

import {ScheduleDeliveryTimeView} from './ScheduleDeliveryTimeView';

/** Picks a day and a window of the delivery store for the screen that opened it. */
const ScheduleDeliveryTime = ({navigation, params}: ScreenProps<'ScheduleDeliveryTime'>) => {
  const hasLeft = useHasLeftScreen();
  const businessHours = useSelector(deliveryBusinessHoursSelector);
  const days = useSelector(deliveryDaysSelector);
  const ranges = useSelector(deliveryRangesSelector);
  const enabledDays = useSelector(enabledDaysSelector);
  const [chosenDay, setChosenDay] = useState(params.selectedDeliveryDay);
  const [window, setWindow] = useState(params.selectedDeliveryTime);

  // An id counts days from today, so that of a day chosen before midnight is out of date.
  const day = chosenDay ?? days.find(({id}) => enabledDays.includes(id));
  const listed = days.find(({date}) => date.toDateString() === day?.date.toDateString());
  const hours = listed && businessHours[listed.id];

  const submit = () => {
    if (hasLeft || !day || !window) return;
    params.onSubmit?.({selectedDeliveryDay: listed ?? day, selectedDeliveryTime: window});
    navigation.goBack();
  };

  return (
    <ScheduleDeliveryTimeView
      dayId={listed?.id}
      days={days}
      enabledDays={enabledDays}
      onDayChange={id => {
        setChosenDay(days[id]);
        setWindow(undefined);
      }}
      onSubmit={submit}
      onWindowChange={index => setWindow(hours && toScheduledWindows(hours)[index])}
      window={window?.format}
      windows={(listed && ranges[listed.id]) ?? []}
    />
  );
};

export default ScheduleDeliveryTime;
