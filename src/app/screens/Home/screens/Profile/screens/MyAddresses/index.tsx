import {useEffect, useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {t} from '@/config/texts';
import auth from '@/store/auth/actions';

import {AddressList} from './components/Addresses/AddressList';

/** The customer's saved addresses. */
const MyAddresses = ({navigation}: ScreenProps<'MyAddresses'>) => {
  const dispatch = useDispatch();
  const addresses = useSelector(state => state.auth.addresses);
  const loading = useSelector(state => state.auth.addressesLoading);
  const error = useSelector(state => state.auth.addressesError);
  // The first frame comes before the request, and must not say that there are no addresses.
  const [hasLoaded, setLoaded] = useState(false);

  useEffect(() => {
    void dispatch(auth.getUserAddresses()).then(() => setLoaded(true));
  }, [dispatch]);

  return (
    <AddressList
      addresses={addresses}
      error={error}
      handleError={() => void dispatch(auth.getUserAddresses())}
      loading={loading || !hasLoaded}
      onAddressClicked={address => navigation.navigate('HandleAddress', {address})}
      onAddressDeleted={address => dispatch(auth.deleteAddress(address))}
      title={t('app:MyAddresses')}
    />
  );
};

export default MyAddresses;
