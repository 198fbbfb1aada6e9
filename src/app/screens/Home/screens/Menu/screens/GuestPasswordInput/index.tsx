import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import {pointsSelector} from '@/store/loyalties/selectors';

import {GuestPasswordInputForm} from './GuestPasswordInputForm';

/** Lets a guest who has ordered become a member: all but the password is known. */
const GuestPasswordInput = ({navigation}: ScreenProps<'GuestPasswordInput'>) => {
  const dispatch = useDispatch();
  const points = useSelector(pointsSelector);
  const user = useSelector(state => state.auth.currentUser);
  const loading = useSelector(state => state.auth.registeredUserLoading);

  const handleRegister = useOneAtATime(({password}: {password: string}) => {
    const {name = '', phone = '', email = ''} = user ?? {};
    return dispatch(auth.signUp({name, phone, password, email}, true));
  });

  return (
    <GuestPasswordInputForm
      loading={loading}
      onRegister={handleRegister}
      onSkip={() => navigation.navigate('ActiveOrders')}
      points={points}
    />
  );
};

export default GuestPasswordInput;
