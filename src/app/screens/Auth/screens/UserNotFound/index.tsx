import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import auth from '@/store/auth/actions';

import {UserNotFoundView, type WayOut} from './UserNotFoundView';

/** Shown after a sign-in by code when the back end doesn't know the customer. */
const UserNotFound = ({navigation}: ScreenProps<'UserNotFound'>) => {
  const dispatch = useDispatch();
  const [wayOut, setWayOut] = useState<WayOut>();
  // A second press would navigate away from where the first one led.
  const leave = useOneAtATime(async (way: WayOut) => {
    setWayOut(way);
    await dispatch(auth.abandonLogin({noNavigation: way === 'asGuest'}));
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
