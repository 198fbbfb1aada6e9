import {Formik} from 'formik';
import {StyleSheet} from 'react-native';
import {string} from 'yup';

import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {colors, spacingTokens} from '@/app/styles';
import {strings as app} from '@/config/texts/app';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';
import {RECOVER_PASSWORD_FIELDS, validateWith} from '@/utils/validation';

import {strings} from './texts';

interface Values {
  email: string;
}

interface Props {
  initialValues: Values;
  /** What the identity service says about the address; empty when it has nothing to say. */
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
      <KeyboardAwareScrollView
        bounces={false}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        style={styles.screen}
      >
        <Text center mHeading textProps={{accessibilityRole: 'header'}}>
          {strings.FORGOT_YOUR_PASSWORD()}
        </Text>
        <Text center style={styles.subtitle} xsBody>
          {strings.ENTER_YOUR_EMAIL_AND_RECOVER()}
        </Text>
        <FormField
          autoCapitalize="none"
          autoComplete="email"
          avoidSpaces
          error={emailError}
          invalid={Boolean(emailError)}
          keyboardType="email-address"
          labelIcon={emailIcon}
          name={EMAIL}
          onChange={onInputChange}
          onTextSubmitEditing={submitForm}
          placeholder={strings.EMAIL()}
          returnKeyType="go"
          underline
        />
        <IconButton large loading={loading} onPress={submitForm} primary style={styles.send} title={strings.SEND()} />
      </KeyboardAwareScrollView>
    )}
  </Formik>
);

const emailIcon = <Icon color={colors.grey300} name="mail-outline" size={20} />;

const {SPACING_MD, SPACING_LG, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  content: {paddingTop: SPACING_XL, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_LG},
  subtitle: {marginVertical: 20},
  send: {marginTop: SPACING_MD},
});
