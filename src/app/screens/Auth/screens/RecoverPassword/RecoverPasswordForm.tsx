import {Formik} from 'formik';
import {StyleSheet} from 'react-native';
import {string} from 'yup';

import {FormPage} from '@/app/components/FormPage';
import {IconButton} from '@/app/components/IconButton';
import {EmailField} from '@/app/components/personalFields';
import {spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {RECOVER_PASSWORD_FIELDS, validateWith} from '@/utils/validation';

import {strings} from './texts';

interface Values {
  email: string;
}

interface Props {
  initialValues: Values;
  /** The identity service's error about the e-mail address; empty when there is none. */
  emailError: string;
  loading: boolean;
  onInputChange: () => void;
  onRecoverPassword: (values: Values) => Promise<unknown>;
}

const {EMAIL} = RECOVER_PASSWORD_FIELDS;

const validate = validateWith({
  [EMAIL]: string()
    .email(() => strings.EMAIL_VALIDATION())
    .required(() => app.REQUIRED_VALIDATION()),
});

export const RecoverPasswordForm = ({initialValues, emailError, loading, onInputChange, onRecoverPassword}: Props) => (
  <Formik initialValues={initialValues} onSubmit={onRecoverPassword} validate={validate}>
    {({submitForm}) => (
      <FormPage subtitle={strings.ENTER_YOUR_EMAIL_AND_RECOVER()} title={strings.FORGOT_YOUR_PASSWORD()}>
        <EmailField
          error={emailError}
          invalid={Boolean(emailError)}
          name={EMAIL}
          onChange={onInputChange}
          onTextSubmitEditing={submitForm}
          placeholder={strings.EMAIL()}
          returnKeyType="go"
        />
        <IconButton large loading={loading} onPress={submitForm} primary style={styles.send} title={strings.SEND()} />
      </FormPage>
    )}
  </Formik>
);

const styles = StyleSheet.create({send: {marginTop: spacingTokens.SPACING_MD}});
