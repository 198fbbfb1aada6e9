import {Formik, useFormikContext} from 'formik';
import {useEffect, useRef} from 'react';
import {type ScrollView, StyleSheet, type TextInput, View} from 'react-native';
import type {Schema} from 'yup';

import {Announcement} from '@/app/components/Announcement';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {EmailField, PasswordField} from '@/app/components/personalFields';
import {withLoading} from '@/app/components/withLoading';
import {AuthLayout} from '@/app/screens/Auth/components/AuthLayout';
import {colors, spacingTokens} from '@/app/styles';
import type {IdentityProvider} from '@/platform/identity';
import type {Credentials} from '@/store/auth/types';
import {LOGIN_FIELDS} from '@/utils/validation';

import {LineWithText} from './LineWithText';
import {SocialLoginButtons} from './SocialLoginButtons';
import {strings} from './texts';

interface FormProps {
  /** An error about the combination of e-mail and password. */
  credentialsError: string;
  showPasswordResetMessage: boolean;
  onInputChange: () => void;
  gotoRecoverPassword: (email: string) => void;
  gotoSignUp: () => void;
  onOrderAsAGuest: () => void;
  onSocialLogin: (provider: IdentityProvider) => void;
}

interface Props extends FormProps {
  loading: boolean;
  initialValues: Credentials;
  validationSchema: Schema;
  onLogin: (values: Credentials) => Promise<unknown>;
}

const Form = ({
  credentialsError,
  showPasswordResetMessage,
  onInputChange,
  gotoRecoverPassword,
  gotoSignUp,
  onOrderAsAGuest,
  onSocialLogin,
}: FormProps) => {
  const {values, submitCount, submitForm, resetForm, setFieldTouched} = useFormikContext<Credentials>();
  const passwordRef = useRef<TextInput>(null);
  const scrollRef = useRef<ScrollView>(null);

  // The loader took the focus, so keyboard and screen reader users have lost their place.
  useEffect(() => {
    if (credentialsError && !showPasswordResetMessage) passwordRef.current?.focus();
  }, [credentialsError, showPasswordResetMessage]);

  // The message ends the form, where a short screen would cut it off.
  const revealResetMessage = () => scrollRef.current?.scrollToEnd({animated: false});

  // The customer returns here with a new password.
  const recoverPassword = () => {
    resetForm({values: {...values, [LOGIN_FIELDS.PASSWORD]: ''}});
    onInputChange();
    gotoRecoverPassword(values.email);
  };

  const propsOf = (name: keyof Credentials) => ({
    name,
    invalid: Boolean(credentialsError),
    onChange: onInputChange,
    // An empty field is no error until the form has been sent, whatever is typed into the other one.
    onBlur: () => {
      if (submitCount === 0 && !values[name]) void setFieldTouched(name, false);
    },
  });

  return (
    <AuthLayout buttonTitle={strings.CONTINUE_AS_GUEST()} onSubmit={onOrderAsAGuest} scrollRef={scrollRef}>
      <EmailField
        {...propsOf(LOGIN_FIELDS.EMAIL)}
        autoComplete="username"
        onTextSubmitEditing={() => passwordRef.current?.focus()}
        placeholder={strings.EMAIL()}
        returnKeyType="next"
      />
      <PasswordField
        {...propsOf(LOGIN_FIELDS.PASSWORD)}
        error={credentialsError}
        onTextSubmitEditing={submitForm}
        passwordKind="current-password"
        placeholder={strings.PASSWORD()}
        returnKeyType="go"
        textRef={passwordRef}
      />
      <IconButton link onPress={recoverPassword} style={styles.right} title={strings.FORGOT_PASSWORD()} />
      <IconButton large primary uppercase onPress={submitForm} style={styles.login} title={strings.LOGIN_MESSAGE()} />
      <LineWithText>{strings.OR_LOG_IN()}</LineWithText>
      <View style={[styles.row, styles.social]}>
        <SocialLoginButtons onSocialLogin={onSocialLogin} />
      </View>
      <View style={[styles.row, styles.signUp]}>
        <Text>{strings.HAS_ACCOUNT()}</Text>
        <IconButton link onPress={gotoSignUp} title={strings.SIGN_UP()} />
      </View>
      {showPasswordResetMessage && (
        <View onLayout={revealResetMessage} role="alert" style={styles.message}>
          <Text center>
            {strings.PASSWORD_RESET_ERROR_MESSAGE()}
            {/* Android's screen reader can press no other role within a text. */}
            <Text onPress={recoverPassword} primary textProps={{role: 'link'}}>
              {strings.PASSWORD_RESET_ERROR_LINK()}
            </Text>
          </Text>
        </View>
      )}
    </AuthLayout>
  );
};

const FormOrLoader = withLoading(({loading}: {loading: boolean}) => loading, true)(Form);

/** Sign-in with e-mail and password. The values survive a failed attempt. */
export const LoginForm = ({initialValues, validationSchema, onLogin, ...props}: Props) => (
  <Formik initialValues={initialValues} onSubmit={onLogin} validationSchema={validationSchema}>
    <>
      <Announcement namesScreen>{strings.LOGIN_MESSAGE()}</Announcement>
      <FormOrLoader {...props} />
    </>
  </Formik>
);

const {SPACING_XS, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  right: {alignSelf: 'flex-end'},
  login: {marginVertical: SPACING_LG},
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: SPACING_MD},
  social: {marginVertical: SPACING_MD},
  signUp: {gap: SPACING_XS},
  message: {
    marginTop: SPACING_MD,
    padding: SPACING_MD,
    borderWidth: 1,
    borderColor: colors.alto,
    borderRadius: 8,
    backgroundColor: colors.white,
  },
});
