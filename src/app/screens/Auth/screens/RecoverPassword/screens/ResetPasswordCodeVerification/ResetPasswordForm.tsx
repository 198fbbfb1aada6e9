import {Formik} from 'formik';
import {useRef} from 'react';
import {StyleSheet, type TextInput, View} from 'react-native';

import {CodeVerification} from '@/app/components/CodeVerification';
import {PasswordField} from '@/app/components/personalFields';
import {spacingTokens} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';
import {fieldsValidation, RECOVER_PASSWORD_FIELDS, validateWith} from '@/utils/validation';

import {strings} from './texts';

const {PASSWORD} = RECOVER_PASSWORD_FIELDS;
const initialValues = {[PASSWORD]: ''};
const validate = validateWith(fieldsValidation([PASSWORD]));

interface Props {
  isUpdatePassword: boolean;
  codeSent: boolean;
  isCodeFulfilled: boolean;
  codeVerificationError?: string;
  resendEmailLoading: boolean;
  verificationLoading: boolean;
  onFulfill: (code: string) => void;
  onResendEmail: () => void;
  onSubmit: (password: string) => void;
}

/** The code, and the new password under it. */
export const ResetPasswordForm = ({isUpdatePassword, onFulfill, onSubmit, ...verification}: Props) => {
  const passwordField = useRef<TextInput>(null);

  const handleFulfill = (code: string) => {
    passwordField.current?.focus();
    onFulfill(code);
  };

  return (
    <Formik initialValues={initialValues} onSubmit={({password}) => onSubmit(password)} validate={validate}>
      {({submitForm}) => (
        <CodeVerification
          {...verification}
          onFulfill={handleFulfill}
          onSendCode={submitForm}
          sendButtonStyle={styles.send}
          style={styles.content}
          subtitle={strings.SUBTITLE()}
          title={isUpdatePassword ? strings.UPDATE_PASSWORD() : strings.TITLE()}
        >
          <View style={styles.password}>
            <PasswordField
              name={PASSWORD}
              onTextSubmitEditing={submitForm}
              passwordKind="new-password"
              placeholder={strings.PASSWORD()}
              returnKeyType="go"
              textRef={passwordField}
            />
          </View>
        </CodeVerification>
      )}
    </Formik>
  );
};

const styles = StyleSheet.create({
  content: {paddingTop: IS_SMALL_DEVICE ? 10 : spacingTokens.SPACING_XL},
  password: {marginTop: 50},
  send: {marginTop: 20},
});
