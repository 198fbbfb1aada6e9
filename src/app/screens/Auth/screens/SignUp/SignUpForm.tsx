import {Formik, useFormikContext} from 'formik';
import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {IconButton} from '@/app/components/IconButton';
import {SwitchFormField} from '@/app/components/SwitchField';
import {Text} from '@/app/components/Text';
import {EmailField, NameField, PasswordField, PhoneField} from '@/app/components/personalFields';
import {withLoading} from '@/app/components/withLoading';
import {AuthLayout} from '@/app/screens/Auth/components/AuthLayout';
import {spacingTokens} from '@/app/styles';
import {useFormInputs} from '@/app/useFormInputs';
import {strings as app} from '@/config/texts/app';
import type {SignUpValues} from '@/store/auth/types';
import {
  fieldsValidation,
  inputFieldsSignUp,
  NAME_MAX_LENGTH,
  SIGN_UP_FIELDS,
  tidyContactDetails,
  validateWith,
} from '@/utils/validation';

import {BirthdateField} from './BirthdateField';
import {strings} from './texts';

interface FieldsProps {
  /** The back end's error about a value; empty when there is none. */
  emailError: string;
  phoneError: string;
  /** Links the legacy account of this e-mail address, so no alternative is offered. */
  isOnboardingUser: boolean;
  hideButton: boolean;
  onEmailChange: () => void;
  onPhoneChange: () => void;
  goToLogin: () => void;
  goToPrivacyPolicies: () => void;
  onOrderAsAGuest: () => void;
}

interface Props extends FieldsProps {
  loading: boolean;
  initialValues: Required<SignUpValues>;
  onSignUp: (values: SignUpValues) => Promise<unknown>;
}

const {NAME, EMAIL, PHONE, PASSWORD, NEWSLETTER_SUBSCRIPTION, PRIVACY_POLICIES} = SIGN_UP_FIELDS;

const findErrors = validateWith(fieldsValidation(inputFieldsSignUp));

const validate = (values: SignUpValues) => findErrors(tidyContactDetails(values));

const INPUTS = [NAME, EMAIL, PHONE, PASSWORD] as const;

const Fields = ({
  emailError,
  phoneError,
  isOnboardingUser,
  hideButton,
  onEmailChange,
  onPhoneChange,
  goToLogin,
  goToPrivacyPolicies,
  onOrderAsAGuest,
}: FieldsProps) => {
  const {inputs, focus, submit} = useFormInputs(useFormikContext<SignUpValues>(), INPUTS, validate);

  // The invalid field may be out of view, and a screen reader reads the error with its field.
  const refused = (emailError && EMAIL) || (phoneError && PHONE);
  const refusedInput = refused ? inputs[refused] : undefined;
  useEffect(() => refusedInput?.current?.focus(), [refusedInput]);

  return (
    <AuthLayout
      buttonTitle={strings.CONTINUE_AS_GUEST()}
      hideButton={hideButton || isOnboardingUser}
      onSubmit={onOrderAsAGuest}
    >
      <NameField
        maxLength={NAME_MAX_LENGTH}
        name={NAME}
        onTextSubmitEditing={() => focus(isOnboardingUser ? PHONE : EMAIL)}
        placeholder={strings.NAME()}
        returnKeyType="next"
        textRef={inputs[NAME]}
      />
      <EmailField
        editable={!isOnboardingUser}
        error={emailError}
        invalid={Boolean(emailError)}
        name={EMAIL}
        onChange={onEmailChange}
        onTextSubmitEditing={() => focus(PHONE)}
        placeholder={strings.EMAIL()}
        returnKeyType="next"
        textRef={inputs[EMAIL]}
      />
      <PhoneField
        error={phoneError}
        invalid={Boolean(phoneError)}
        name={PHONE}
        onChange={onPhoneChange}
        onTextSubmitEditing={() => focus(PASSWORD)}
        placeholder={strings.PHONE()}
        returnKeyType="next"
        textRef={inputs[PHONE]}
      />
      <BirthdateField />
      <PasswordField
        avoidSpaces
        name={PASSWORD}
        onTextSubmitEditing={submit}
        passwordKind="new-password"
        placeholder={strings.PASSWORD()}
        returnKeyType="done"
        textRef={inputs[PASSWORD]}
      />
      <SwitchFormField name={NEWSLETTER_SUBSCRIPTION}>
        <Text xxsBody>{app.ACCEPT_NEWSLETTER_SUBSCRIPTION()}</Text>
      </SwitchFormField>
      <SwitchFormField name={PRIVACY_POLICIES}>
        <View style={styles.words}>
          <Text xxsBody>{strings.ACCEPT_PRIVACY_POLICIES()}</Text>
          <IconButton link onPress={goToPrivacyPolicies} textStyle={styles.link}>
            {strings.PRIVACY_POLICIES()}
          </IconButton>
        </View>
      </SwitchFormField>
      <IconButton
        large
        onPress={submit}
        primary
        style={styles.submit}
        title={isOnboardingUser ? strings.ENTER() : strings.SIGN_UP_BUTTON()}
      />
      {!isOnboardingUser && (
        <View style={[styles.words, styles.login]}>
          <Text xsBody>{strings.HAS_ACCOUNT()}</Text>
          <IconButton link onPress={goToLogin} title={strings.LOG_IN()} />
        </View>
      )}
    </AuthLayout>
  );
};

const FieldsOrLoader = withLoading(({loading}: {loading: boolean}) => loading, true)(Fields);

/** The sign-up form. The values survive a failed attempt. */
export const SignUpForm = ({initialValues, onSignUp, ...props}: Props) => (
  <Formik
    enableReinitialize
    initialValues={initialValues as SignUpValues}
    onSubmit={values => onSignUp(tidyContactDetails(values))}
    validate={validate}
  >
    <>
      <Announcement namesScreen>{strings.SIGN_UP_BUTTON()}</Announcement>
      <FieldsOrLoader {...props} />
    </>
  </Formik>
);

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  words: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center'},
  link: {fontSize: 13},
  submit: {marginTop: SPACING_XS},
  login: {justifyContent: 'center', gap: SPACING_XS, marginTop: SPACING_SM},
});
