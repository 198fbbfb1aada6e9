import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import auth from '@/store/auth/actions';

import {UserNotFoundView} from './UserNotFoundView';

/** The end of a sign-in by code whose customer the back end doesn't know. */
const UserNotFound = ({navigation}: ScreenProps<'UserNotFound'>) => {
  const dispatch = useDispatch();
  // A second way out would take the customer away from where the first one led.
  const leave = useOneAtATime((way: () => unknown) => way());

  return (
    <UserNotFoundView
      contactSupport={() => navigation.navigate('ContactForm')}
      orderAsAGuest={() => leave(() => dispatch(auth.logout(false, null, null, true)))}
      tryOtherEmail={() =>
        leave(async () => {
          await dispatch(auth.logout(false, null, null, false));
          navigation.navigate('PasswordlessLogin');
        })
      }
    />
  );
};

export default UserNotFound;
