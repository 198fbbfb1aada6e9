import {useEffect, useState} from 'react';

import type {ChosenAddress} from '@/app/components/AddressAutocomplete';
import {preloadMap} from '@/app/components/CustomMap';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useCurrentPosition} from '@/app/useCurrentPosition';
import {useDispatch} from '@/app/useDispatch';
import {useLatestRequest} from '@/app/useLatestRequest';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {recentAddressesSelector} from '@/store/auth/selectors';
import delivery from '@/store/delivery/actions';

import {EnterAddressView} from './EnterAddressView';
import {firstName} from './helpers';

/** Asks a customer without an address where to order. Every choice is then confirmed on the map. */
const EnterAddress = ({navigation}: ScreenProps<'EnterAddress'>) => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const addresses = useSelector(state => state.auth.addresses);
  const recentAddresses = useSelector(recentAddressesSelector);
  const loginText = useSelector(state => state.auth.loginAddress?.textAddress);
  const rootRoutes = useSelector(state => state.nav.routes.length);
  const loading = useSelector(
    state => state.auth.currentUserLoading && (state.delivery.addressLoading || state.auth.addressesLoading),
  );
  const [input, setInput] = useState(loginText ?? '');
  const [displayList, setDisplayList] = useState(false);

  const [knownRootRoutes, setKnownRootRoutes] = useState(rootRoutes);
  if (rootRoutes !== knownRootRoutes) {
    setKnownRootRoutes(rootRoutes);
    // A modal has closed, and may have changed the address.
    if (rootRoutes < knownRootRoutes && loginText) setInput(loginText);
  }

  useEffect(preloadMap, []);

  // The back end responds with 401 to anybody else.
  const hasUser = Boolean(user);
  useEffect(() => {
    if (hasUser) void dispatch(auth.getUserAddresses());
  }, [dispatch, hasUser]);

  const lookUp = useLatestRequest();
  const location = useCurrentPosition((position, isWanted) =>
    dispatch(delivery.getAddressByLocation(position, {openMap: true, keep: true, isWanted})),
  );

  const handleGetLocalPosition = () => {
    lookUp.cancel();
    location.locate();
  };

  const handleChangeText = (text: string) => {
    location.cancel();
    lookUp.cancel();
    setDisplayList(true);
    setInput(text);
  };

  const handleAddressSelected = ({address: textAddress, ...place}: ChosenAddress) => {
    location.cancel();
    setDisplayList(false);
    setInput(textAddress);
    const address = {...place, textAddress};
    // Geocoding only completes the address. If it fails, the map still has to show this one and not an earlier one.
    dispatch(auth.setLoginAddress(address));
    dispatch(auth.setTemporaryAddress(address));
    void lookUp.start(true, async isCurrent => {
      await dispatch(delivery.getLoginAddress(address));
      if (isCurrent()) navigation.navigate('FixLocation');
    });
  };

  return (
    <EnterAddressView
      addresses={addresses}
      displayList={displayList}
      input={input}
      isSearching={location.isLocating || Boolean(lookUp.pending)}
      loading={loading}
      name={user && firstName(user.name)}
      onAddressSelected={handleAddressSelected}
      onChangeText={handleChangeText}
      onFocus={() => setDisplayList(true)}
      onGetLocalPosition={handleGetLocalPosition}
      recentAddresses={recentAddresses}
    />
  );
};

export default EnterAddress;
