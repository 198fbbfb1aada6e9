import {useEffect, useEffectEvent, useMemo, useState} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import delivery from '@/store/delivery/actions';
import {isPickUp} from '@/store/delivery/methods';
import {
  getPickUpMethod,
  getSelectedPickupPointIndex,
  isOffered,
  listPlaces,
  type PlaceId,
} from '@/store/delivery/rules';
import type {DispatchSection, DraftChoice} from '@/store/delivery/types';

import {deliveryTimeOptions} from './constants';

const [NOW_OPTION, LATER_OPTION] = deliveryTimeOptions;

/** The section's places and the chosen one: at first the place of `chosenBefore`, or else the first. */
export const useDispatchChoice = (
  {title, items}: DispatchSection,
  chosenBefore: PlaceId | undefined,
  onChange: (choice: DraftChoice) => void,
) => {
  const dispatch = useDispatch();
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
    if (chosen.store?.open) dispatch(delivery.setTypeDeliveryTime(NOW_OPTION));
  };

  // A window that was chosen before stays, if this place has it too.
  const slot = useSelector(state => state.delivery.scheduledDelivery);
  const reportPreselection = useEffectEvent((chosen: DraftChoice) => {
    report(chosen);
    if (isOffered(slot, chosen.store, chosen.type)) dispatch(delivery.setTypeDeliveryTime(LATER_OPTION));
  });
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
