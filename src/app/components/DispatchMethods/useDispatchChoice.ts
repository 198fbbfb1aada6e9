import {useEffect, useEffectEvent, useMemo, useState} from 'react';
import {useStore} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import delivery from '@/store/delivery/actions';
import {isPickUp} from '@/store/delivery/methods';
import {
  getPickUpMethod,
  getSelectedPickupPointIndex,
  isOffered,
  listPlaces,
  type PlaceId,
} from '@/store/delivery/rules';
import {getSchedule} from '@/store/delivery/selectors';
import type {DispatchSection, DraftChoice, Store} from '@/store/delivery/types';
import type {RootState} from '@/store/types';

import {deliveryTimeOptions} from './constants';

const [NOW_OPTION, LATER_OPTION] = deliveryTimeOptions;

/** The section's places and the chosen one: the pressed one, or else that of `chosenBefore`, or else the first. */
export const useDispatchChoice = (
  {title, items}: DispatchSection,
  chosenBefore: PlaceId | undefined,
  onChange: (choice: DraftChoice) => void,
) => {
  const dispatch = useDispatch();
  const {getState} = useStore<RootState>();
  // It stays chosen while the customer looks at the other tab.
  const [pressed, choose] = useState<Store>();
  const {id, hotspotId} = pressed ?? chosenBefore ?? {};

  const places = useMemo(() => listPlaces(items), [items]);
  const choice = useMemo((): DraftChoice => {
    const store = places[getSelectedPickupPointIndex(places, {id, hotspotId})];
    if (!store) return {store: null, type: null};
    return {store, type: isPickUp(title) ? getPickUpMethod(store) : title};
  }, [places, title, id, hotspotId]);

  const report = useEffectEvent(() => {
    onChange(choice);
    const state = getState();
    const {store, type} = choice;
    // A window that was chosen before stays, if this place has it too.
    const keepsWindow =
      isOffered(state.delivery.scheduledDelivery, store, type) && getSchedule(state, choice).windows.length > 0;
    if (keepsWindow) dispatch(delivery.setTypeDeliveryTime(LATER_OPTION));
    else if (store?.open) dispatch(delivery.setTypeDeliveryTime(NOW_OPTION));
  });
  useEffect(() => {
    report();
  }, [choice]);

  const onlyFutureOrder = isPickUp(title) && !choice.store?.open;
  useEffect(() => {
    dispatch(delivery.setCurrentOnlyFutureOrder(onlyFutureOrder));
  }, [dispatch, onlyFutureOrder]);

  return {places, choice, choose};
};
