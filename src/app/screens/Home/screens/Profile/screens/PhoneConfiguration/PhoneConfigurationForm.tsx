import {Formik} from 'formik';
import {StyleSheet} from 'react-native';
import {string} from 'yup';

import {FormPage} from '@/app/components/FormPage';
import {IconButton} from '@/app/components/IconButton';
import {PasswordField, PhoneField} from '@/app/components/personalFields';
import {spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {fieldsValidation, UPDATE_PHONE_FIELDS, validateWith, withCountryCode} from '@/utils/validation';

import {strings} from './texts';

export interface Values {
  phone: string;
  password: string;
}

interface Props {
  initialValues: Values;
  loading: boolean;
  /** Why the last try failed; empty when it didn't. */
  passwordError: string;
  onInputChange: () => void;
  onUpdate: (values: Values) => Promise<unknown>;
}

const {PHONE, PASSWORD} = UPDATE_PHONE_FIELDS;

const findErrors = validateWith({
  ...fieldsValidation([PHONE]),
  [PASSWORD]: string().required(() => app.REQUIRED_VALIDATION()),
});

/** The values as they are after blur, because the keyboard can submit the form before that. */
const tidy = (values: Values): Values => ({...values, phone: withCountryCode(values.phone)});

export const PhoneConfigurationForm = ({initialValues, loading, passwordError, onInputChange, onUpdate}: Props) => (
  <Formik
    initialValues={initialValues}
    onSubmit={values => onUpdate(tidy(values))}
    validate={values => findErrors(tidy(values))}
  >
    {({submitForm}) => (
      <FormPage title={strings.CHANGE_PHONE()}>
        <PhoneField
          invalid={Boolean(passwordError)}
          name={PHONE}
          onChange={onInputChange}
          onTextSubmitEditing={submitForm}
          placeholder={strings.PHONE()}
          returnKeyType="next"
        />
        <PasswordField
          avoidSpaces
          error={passwordError}
          invalid={Boolean(passwordError)}
          name={PASSWORD}
          onChange={onInputChange}
          onTextSubmitEditing={submitForm}
          passwordKind="current-password"
          placeholder={strings.PASSWORD()}
          returnKeyType="go"
        />
        <IconButton large loading={loading} onPress={submitForm} primary style={styles.save} title={strings.SAVE()} />
      </FormPage>
    )}
  </Formik>
);

const styles = StyleSheet.create({save: {marginTop: spacingTokens.SPACING_MD}});
