import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {AccountCodeVerification} from '@/app/screens/Auth/components/AccountCodeVerification';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';

import {strings} from './texts';

/** Confirms a new account with the code that was sent to its e-mail address. */
const SignUpCodeVerification = ({params: {userData}}: ScreenProps<'CodeVerification'>) => {
  const dispatch = useDispatch();
  return (
    <AccountCodeVerification
      // The code is already used while the new member is being signed in, so it can't be submitted again.
      isFinishing={useSelector(state => state.auth.currentUserLoading)}
      resend={() => dispatch(auth.resendEmail(userData.email))}
      sendCode={code => void dispatch(auth.sendVerificationCode(code, userData))}
      subtitle={strings.SUBTITLE()}
      title={strings.TITLE()}
    />
  );
};

export default SignUpCodeVerification;
