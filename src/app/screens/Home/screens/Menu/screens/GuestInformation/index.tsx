import {useState} from 'react';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {
  INITIAL_VALUE_ACCEPT_POLL,
  INITIAL_VALUE_NEWSLETTER_SUBSCRIPTION,
} from '@/app/screens/Auth/screens/SignUp/initialValues';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import auth from '@/store/auth/actions';
import type {User} from '@/store/auth/types';
import {PRIVACY_POLICIES_INITIAL_VALUE} from '@/store/help/policies';
import order from '@/store/order/actions';
import {shouldShowPasswordless} from '@/store/settings/flags';
import {
  COUNTRY_CODE,
  GUEST_INFORMATION,
  inputFieldsCompleteInformation,
  inputFieldsGuestInformation,
} from '@/utils/validation';

import {GuestInformationForm, type Mode, type Values} from './GuestInformationForm';

const getInitialValues = (user: User | null): Values => ({
  name: user?.name ?? '',
  email: user?.email ?? '',
  phone: user?.phone || COUNTRY_CODE,
  newsletterSubscription: INITIAL_VALUE_NEWSLETTER_SUBSCRIPTION,
  acceptPoll: INITIAL_VALUE_ACCEPT_POLL,
  privacyPolicies: PRIVACY_POLICIES_INITIAL_VALUE,
});

const getCheckedFields = (mode: Mode) => {
  // An error in a locked field couldn't be corrected.
  if (mode === 'update') return [GUEST_INFORMATION.PHONE];
  return mode === 'complete' && shouldShowPasswordless() ? inputFieldsCompleteInformation : inputFieldsGuestInformation;
};

const ContactDetails = ({navigation, params}: ScreenProps<'GuestInformation'>) => {
  const dispatch = useDispatch();
  const user = useSelector(state => state.auth.currentUser);
  const address = useSelector(state => state.auth.activeAddress);
  const loading = useSelector(state => state.auth.currentUserLoading || state.cart.loadingOrder);
  const orderMode = params.isUpdate ? 'update' : 'guest';
  const mode = params.isCompleteUserInfo ? 'complete' : orderMode;
  const [initialValues] = useState(() => getInitialValues(user));
  const [checkedFields] = useState(() => getCheckedFields(mode));

  const handleSubmit = useOneAtATime(async (values: Values) => {
    const {freeGarlicSauces, companyId} = params;
    const {privacyPolicies = values.privacyPolicies} = params;
    const checkout = {privacyPolicies, freeGarlicSauces, companyId};

    if (mode === 'complete') await dispatch(auth.updateUserData({...values, isCompleteUserInfo: true}));
    else if (mode === 'guest')
      await dispatch(auth.confirmDataGuestUser({guestInfo: {...values, ...checkout}, address}));
    else {
      dispatch(order.confirmOrder({userPhone: values.phone, acceptPoll: values.acceptPoll, ...checkout}));
      navigation.goBack();
    }
  });

  const continueAsGuest = useOneAtATime(() => dispatch(auth.logout({noNavigation: true})));

  return (
    <GuestInformationForm
      checkedFields={checkedFields}
      goToTermsAndConditions={() => navigation.navigate('TermsAndConditions')}
      initialValues={initialValues}
      loading={loading}
      mode={mode}
      onContinueAsGuest={continueAsGuest}
      onSubmit={handleSubmit}
    />
  );
};

/**
 * Asks for the contact details that an order, or a member's profile, still lacks. Whoever signs in from a guest's form may
 * have a profile to complete, which begins with their own details.
 */
const GuestInformation = (props: ScreenProps<'GuestInformation'>) => (
  <ContactDetails key={props.params.isCompleteUserInfo ? 'profile' : 'order'} {...props} />
);

export default GuestInformation;
