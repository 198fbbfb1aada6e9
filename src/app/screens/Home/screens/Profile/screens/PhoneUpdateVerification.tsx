import {AccountCodeVerification} from '@/app/screens/Auth/components/AccountCodeVerification';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';

import {strings} from './PhoneConfiguration/texts';

/** Confirms a member's phone with the code that was sent to it. No control opens this screen. */
const PhoneUpdateVerification = () => {
  const dispatch = useDispatch();
  const email = useSelector(state => state.auth.currentUser?.email ?? '');
  return (
    <AccountCodeVerification
      resend={() => dispatch(auth.resendEmailUpdatePhone(email))}
      sendCode={code => void dispatch(auth.sendCodePhoneUpdate(code))}
      subtitle={strings.SUBTITLE()}
      title={strings.TITLE()}
    />
  );
};

export default PhoneUpdateVerification;
