import {useEffect} from 'react';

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

  useEffect(() => {
    void dispatch(auth.getUserAddresses());
  }, [dispatch]);

  return (
    <AddressList
      addresses={addresses}
      error={error}
      handleError={() => void dispatch(auth.getUserAddresses())}
      loading={loading}
      onAddressClicked={address => navigation.navigate('HandleAddress', {address})}
      onAddressDeleted={address => dispatch(auth.deleteAddress(address))}
      title={t('app:MyAddresses')}
    />
  );
};

export default MyAddresses;
