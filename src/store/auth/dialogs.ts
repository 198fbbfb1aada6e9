import {strings} from '@/app/screens/Auth/texts';

import {store} from '../access';
import {simple} from '../dialog/simple';

import {keepPassword} from './typedPassword';

export const authDialogNames = {ONBOARDING_USER: 'onboardingUser'} as const;

type AuthDialogName = (typeof authDialogNames)[keyof typeof authDialogNames];

/** Greets a customer with a legacy account, who has to sign up again. */
const onboardingUser = (name: string | undefined, email: string, password: string) =>
  simple({
    title: name ? strings.HELLO(name) : undefined,
    message: strings.TIMES_CHANGE_TEXT(),
    acceptText: strings.LINK_ACCOUNT(),
    onAcceptDialog: () => {
      keepPassword({email, password});
      store.dispatch((dispatch, _getState, {nav}) => dispatch(nav.navigate('SignUp', {userData: {email, name}})));
    },
  });

const builders = {[authDialogNames.ONBOARDING_USER]: onboardingUser};

/** Makes the dialog of this name; nothing for a name that isn't known. */
export const getAuthDialog = (name: AuthDialogName) => builders[name];
