import {useEffect, useRef, useState} from 'react';
import {StyleSheet, type TextInput, View} from 'react-native';

import {fieldIcons} from '@/app/components/FieldParts';
import {IconButton} from '@/app/components/IconButton';
import {ScreenTitle} from '@/app/components/ScreenTitle';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {TextLink} from '@/app/components/TextLink';
import {spacingTokens} from '@/app/styles';

import {AccountHelpLinks} from './AccountHelpLinks';
import {getCombinedError, getEmailError, initialValues, isFormInvalid, validate} from './emailErrors';
import {strings} from './texts';

interface Props {
  handleCodeSubmitting: (email: string) => void;
  handleGoback: () => void;
  isLoading: boolean;
  passwordlessLoginEmailError?: string;
  onInputChange: () => void;
}

/** Asks for the address that the code is sent to. */
export const PasswordlessEmailForm = ({
  handleCodeSubmitting,
  handleGoback,
  isLoading,
  passwordlessLoginEmailError,
  onInputChange,
}: Props) => {
  const [email, setEmail] = useState(initialValues.email);
  const [errors, setErrors] = useState<{email?: string}>({});
  const error = getCombinedError(errors, passwordlessLoginEmailError);
  const isInvalid = isFormInvalid(error);
  const field = useRef<TextInput>(null);

  // So that a screen reader reads out what went wrong.
  useEffect(() => {
    if (passwordlessLoginEmailError) field.current?.focus();
  }, [passwordlessLoginEmailError]);

  const handleChange = (text: string) => {
    // Keyboards add a space after a suggested e-mail address.
    setEmail(text.replace(/\s/g, ''));
    setErrors({});
    onInputChange();
  };

  const handleSubmit = () => {
    if (isLoading) return;
    const found = validate({email});
    setErrors(found);
    onInputChange();
    if (!isFormInvalid(found)) handleCodeSubmitting(email);
  };

  return (
    <>
      <ScreenTitle sBodyBold>{strings.ENTER_EMAIL()}</ScreenTitle>
      <Text center style={styles.explanation} xsBody>
        {strings.SEND_CODE()}
      </Text>
      <View style={styles.field}>
        <TextField
          autoCapitalize="none"
          autoComplete="email"
          autoFocus
          error={getEmailError(error)}
          invalid={isInvalid}
          keyboardType="email-address"
          labelIcon={fieldIcons.email}
          onChange={handleChange}
          onTextSubmitEditing={handleSubmit}
          placeholder={strings.EMAIL_PLACEHOLDER()}
          returnKeyType="done"
          textRef={field}
          value={email}
        />
      </View>
      <IconButton
        disabled={isFormInvalid(errors)}
        large
        loading={isLoading}
        onPress={handleSubmit}
        primary
        style={styles.button}
        title={strings.SEND_CODE_BUTTON()}
      />
      <TextLink disabled={isLoading} onPress={handleGoback} title={strings.BACK()} />
      <AccountHelpLinks />
    </>
  );
};

const {SPACING_XS, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  explanation: {marginTop: SPACING_XS, marginBottom: SPACING_MD},
  field: {alignSelf: 'stretch'},
  button: {alignSelf: 'stretch', marginTop: SPACING_XS, marginBottom: SPACING_LG},
});
