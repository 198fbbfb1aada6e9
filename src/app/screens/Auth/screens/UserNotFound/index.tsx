import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import auth from '@/store/auth/actions';

import {UserNotFoundView, type WayOut} from './UserNotFoundView';

/** The end of a sign-in by code whose customer the back end doesn't know. */
const UserNotFound = ({navigation}: ScreenProps<'UserNotFound'>) => {
  const dispatch = useDispatch();
  const [wayOut, setWayOut] = useState<WayOut>();
  // A second way out would take the customer away from where the first one led.
  const leave = useOneAtATime(async (way: WayOut) => {
    setWayOut(way);
    await dispatch(auth.logout(false, null, null, way === 'asGuest'));
    if (way === 'otherEmail') navigation.navigate('PasswordlessLogin');
  });

  return (
    <UserNotFoundView
      contactSupport={() => navigation.navigate('ContactForm')}
      orderAsAGuest={() => leave('asGuest')}
      tryOtherEmail={() => leave('otherEmail')}
      wayOut={wayOut}
    />
  );
};

export default UserNotFound;
