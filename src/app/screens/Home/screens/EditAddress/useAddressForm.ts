import {useEffect, useEffectEvent, useMemo, useReducer, useRef, useState} from 'react';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useCurrentPosition} from '@/app/useCurrentPosition';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isAvailableMovePinInMapInThisCountrys} from '@/config/country';
import auth from '@/store/auth/actions';
import {hasCurrentUserSelector, recentAddressesSelector} from '@/store/auth/selectors';
import delivery from '@/store/delivery/actions';
import {isDelivery} from '@/store/delivery/methods';
import type {DeliveryDetails, DraftChoice} from '@/store/delivery/types';
import type {RootState} from '@/store/types';
import {type Address, hasCoordinates, hasValidAddress, type ScheduledDelivery} from '@/utils/addresses';

import {formReducer, openForm, withText} from './form';

const startingAddressSelector = ({auth: {activeAddress, temporaryAddress}}: RootState): Address =>
  hasValidAddress(activeAddress) ? activeAddress : (temporaryAddress ?? activeAddress);

/** What the customer can pick from. A new address that they are replacing is still there, with its note and flat. */
const useSuggestions = (replaced?: Address) => {
  const addresses = useSelector(state => state.auth.addresses);
  const recent = useSelector(recentAddressesSelector);
  const isOther = ({textAddress}: Address) => textAddress !== replaced?.textAddress;
  const recentAddresses = replaced && addresses.every(isOther) ? [replaced, ...recent.filter(isOther)] : recent;
  return {addresses, recentAddresses};
};

/** Keeps the address being chosen, whichever way it comes in, and looks up the stores for it. */
export const useAddressForm = () => {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation<'EditAddress'>();
  const hasUser = useSelector(hasCurrentUserSelector);
  const temporaryAddress = useSelector(state => state.auth.temporaryAddress);
  const knownAddress = useSelector(startingAddressSelector);
  const isForDelivery = useSelector(state => isDelivery(state.delivery.dispatchMethod));
  const [draft, send] = useReducer(formReducer, navigation.getParam('address') ?? knownAddress, openForm);
  // After a link to a store, its address stands in for the customer's, but only to pick up there.
  const form = isForDelivery && draft.address.storeId ? openForm({}) : draft;
  const [replaced, setReplaced] = useState<Address>();
  const suggestions = useSuggestions(replaced);

  const findStores = (address: Address) => {
    if (hasCoordinates(address)) void dispatch(delivery.findStores(address));
  };
  const loadSavedAddresses = () => {
    if (hasUser) void dispatch(auth.getUserAddresses());
  };

  const open = useEffectEvent(() => {
    dispatch(delivery.beginChoice(navigation.getParam('tab')));
    loadSavedAddresses();
    findStores(draft.address);
  });
  // Before the effects of the dispatch section, which write to the store.
  const isOpen = useBeforePaintEffect(() => {
    open();
    return () => dispatch(delivery.endChoice());
  }, [dispatch]);

  const take = (address: Address) => {
    send({type: 'chosen', address});
    findStores(withText(address));
  };

  // The map reports through the temporary address.
  const addressOnMap = useRef(temporaryAddress);
  const openMap = (address: Address) => {
    addressOnMap.current = address;
    dispatch(auth.setTemporaryAddress(address));
    navigation.navigate('FixLocation');
  };
  const followMap = useEffectEvent((address: Address | null) => {
    if (address !== addressOnMap.current && hasCoordinates(address)) take(address);
    addressOnMap.current = address;
  });
  useEffect(() => followMap(temporaryAddress), [temporaryAddress]);

  const choose = (address: Address) => {
    take(address);
    if (isAvailableMovePinInMapInThisCountrys && hasCoordinates(address)) openMap(withText(address));
  };

  const {locate, cancel, isLocating} = useCurrentPosition(async (position, isWanted) => {
    const address = await dispatch(delivery.getAddressByLocation(position, {isWanted}));
    if (address) choose(address);
  });

  // These stay the same, as the dispatch section calls them from its effects.
  const reports = useMemo(
    () => ({
      onFocus: () => send({type: 'changed', values: {displayList: true}}),
      onBlur: () => send({type: 'changed', values: {displayList: false}}),
      onChangeStore: (choice: DraftChoice) => send({type: 'changed', values: {choice}}),
      onDeliveryDetailsChange: (changes: DeliveryDetails) => send({type: 'described', changes}),
      onScheduledTime: (slot: ScheduledDelivery) => send({type: 'changed', values: {slot}}),
    }),
    [],
  );

  const onChangeText = (text: string) => {
    cancel();
    send({type: 'typed', text});
    if (!text) loadSavedAddresses();
  };

  const handlers = {
    ...reports,
    onChangeText,
    onAddressSelected: (address: Address) => {
      cancel();
      choose(address);
    },
    onGetLocalPosition: locate,
    /** Offers the other addresses of the customer, or else the map, where this one can be corrected. */
    onReplace: () => {
      const address = {...form.address, ...form.details, kind: form.address.kind};
      const known = [...suggestions.addresses, ...suggestions.recentAddresses];
      if (known.every(({textAddress}) => textAddress === address.textAddress)) return openMap(address);
      setReplaced(address);
      onChangeText('');
    },
  };

  return {form, isOpen, isLocating, suggestions, handlers};
};

export type FormHandlers = ReturnType<typeof useAddressForm>['handlers'];
