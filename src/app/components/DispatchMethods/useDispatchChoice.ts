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
import type {DispatchSection, DraftChoice} from '@/store/delivery/types';
import type {RootState} from '@/store/types';

import {deliveryTimeOptions} from './constants';

const [NOW_OPTION, LATER_OPTION] = deliveryTimeOptions;

/** The section's places and the chosen one: at first the place of `chosenBefore`, or else the first. */
export const useDispatchChoice = (
  {title, items}: DispatchSection,
  chosenBefore: PlaceId | undefined,
  onChange: (choice: DraftChoice) => void,
) => {
  const dispatch = useDispatch();
  const {getState} = useStore<RootState>();
  const {id, hotspotId} = chosenBefore ?? {};

  const places = useMemo(() => listPlaces(items), [items]);
  const preselected = useMemo((): DraftChoice => {
    const store = places[getSelectedPickupPointIndex(places, {id, hotspotId})];
    if (!store) return {store: null, type: null};
    return {store, type: isPickUp(title) ? getPickUpMethod(store) : title};
  }, [places, title, id, hotspotId]);

  // A press counts until there is a new preselection.
  const [pressed, setPressed] = useState<{choice: DraftChoice; insteadOf: DraftChoice}>();
  const choice = pressed?.insteadOf === preselected ? pressed.choice : preselected;

  const report = (chosen: DraftChoice) => {
    onChange(chosen);
    const state = getState();
    const {store, type} = chosen;
    // A window that was chosen before stays, if this place has it too.
    const keepsWindow =
      isOffered(state.delivery.scheduledDelivery, store, type) && getSchedule(state, chosen).windows.length > 0;
    if (keepsWindow) dispatch(delivery.setTypeDeliveryTime(LATER_OPTION));
    else if (store?.open) dispatch(delivery.setTypeDeliveryTime(NOW_OPTION));
  };

  const reportPreselection = useEffectEvent(report);
  useEffect(() => {
    reportPreselection(preselected);
  }, [preselected]);

  const onlyFutureOrder = isPickUp(title) && !choice.store?.open;
  useEffect(() => {
    dispatch(delivery.setCurrentOnlyFutureOrder(onlyFutureOrder));
  }, [dispatch, onlyFutureOrder]);

  const choose = (chosen: DraftChoice) => {
    setPressed({choice: chosen, insteadOf: preselected});
    report(chosen);
  };

  return {places, choice, choose};
};
