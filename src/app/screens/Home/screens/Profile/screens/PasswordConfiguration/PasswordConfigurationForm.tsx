import {Formik} from 'formik';
import {useRef} from 'react';
import {StyleSheet, type TextInput} from 'react-native';

import {CustomFormField} from '@/app/components/CustomTextInput';
import {FormPage} from '@/app/components/FormPage';
import {IconButton} from '@/app/components/IconButton';
import {spacingTokens} from '@/app/styles';
import {CHANGE_PASSWORD, INPUT_FOR_VALIDATION, validateWith, validationInputs} from '@/utils/validation';
import PasswordIcon from '@drawings/ic_password.svg';

import {strings} from './texts';

export interface Values {
  oldPassword: string;
  newPassword: string;
}

interface Props {
  loading: boolean;
  /** The identity service's error about the current password; empty when there is none. */
  passwordError: string;
  /** Runs while the current password is being typed. */
  onChangePassword: () => void;
  onSubmitPassword: (values: Values) => Promise<unknown>;
}

const {OLDPASSWORD, NEWPASSWORD} = CHANGE_PASSWORD;

const initialValues: Values = {[OLDPASSWORD]: '', [NEWPASSWORD]: ''};
const validate = validateWith({[NEWPASSWORD]: validationInputs(INPUT_FOR_VALIDATION.PASSWORD)!});

const passwordProps = {
  autoCapitalize: 'none',
  avoidSpaces: true,
  labelIcon: PasswordIcon,
  secureTextEntry: true,
  showEye: true,
  underline: true,
} as const;

export const PasswordConfigurationForm = ({loading, passwordError, onChangePassword, onSubmitPassword}: Props) => {
  const newPassword = useRef<TextInput>(null);
  return (
    <Formik initialValues={initialValues} onSubmit={onSubmitPassword} validate={validate}>
      {({submitForm}) => (
        <FormPage title={strings.CHANGE_PASSWORD()}>
          <CustomFormField
            {...passwordProps}
            error={passwordError}
            invalid={Boolean(passwordError)}
            name={OLDPASSWORD}
            onChange={onChangePassword}
            onTextSubmitEditing={() => newPassword.current?.focus()}
            passwordKind="current-password"
            placeholder={strings.OLD_PASSWORD()}
            returnKeyType="next"
          />
          <CustomFormField
            {...passwordProps}
            name={NEWPASSWORD}
            onTextSubmitEditing={submitForm}
            passwordKind="new-password"
            placeholder={strings.NEW_PASSWORD()}
            returnKeyType="go"
            textRef={newPassword}
          />
          <IconButton large loading={loading} onPress={submitForm} primary style={styles.save} title={strings.SAVE()} />
        </FormPage>
      )}
    </Formik>
  );
};

const styles = StyleSheet.create({save: {marginTop: spacingTokens.SPACING_MD}});
