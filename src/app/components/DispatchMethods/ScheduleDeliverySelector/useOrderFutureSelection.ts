import {useEffect} from 'react';

import {deliveryTimeOptions} from '@/app/components/DispatchMethods/constants';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import {LATER} from '@/store/delivery/methods';
import type {DeliveryTimeOption} from '@/store/delivery/types';

const [, LATER_OPTION] = deliveryTimeOptions;

/** The choice between now, at an open store, and later, where that can be scheduled. A closed store leaves only later. */
export const useOrderFutureSelection = (isOpenStore: boolean, canSchedule: boolean) => {
  const dispatch = useDispatch();
  const selected = useSelector(state => state.delivery.typeDeliveryTime);
  const offered = deliveryTimeOptions.filter(({id}) => (id === LATER ? canSchedule : isOpenStore));

  useEffect(() => {
    if (!isOpenStore && selected.id !== LATER) dispatch(delivery.setTypeDeliveryTime(LATER_OPTION));
  }, [dispatch, isOpenStore, selected]);

  const handleSelected = (option: DeliveryTimeOption) => {
    dispatch(delivery.setTypeDeliveryTime(option));
    if (option.id !== LATER) dispatch(delivery.setSlot());
  };

  return {offered, selected, handleSelected};
};
