import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {CELL_COUNT, CodeInput} from '@/app/components/CodeInput';
import {IconButton} from '@/app/components/IconButton';
import {TextLink} from '@/app/components/TextLink';
import {WarningMessage} from '@/app/components/WarningMessage';
import {colors, spacingTokens} from '@/app/styles';
import {passwordlessLoginErrorTypes} from '@/store/auth/errorTexts';
import type {PasswordlessLoginError} from '@/store/auth/types';

import {AccountHelpLinks} from './AccountHelpLinks';
import {ResendCode} from './ResendCode';
import {VerificationHeader} from './VerificationHeader';
import {strings} from './texts';

const warningIconProps = {name: 'warning-outline', color: colors.warning900, size: 24} as const;

interface Props {
  userEmail: string;
  handleTryOtherEmail: () => void;
  handleVerifyCode: (code: string) => void;
  passwordlessLoginCodeError: PasswordlessLoginError | null;
  /** The customer is being signed in. */
  isCodeSubmitting: boolean;
  isLoading: boolean;
  resendCode: () => void;
}

/** The last failure's message, shown until the customer acts on it. */
const useCodeError = (error: PasswordlessLoginError | null) => {
  const [seen, setSeen] = useState<PasswordlessLoginError | null>(null);
  const [message, setMessage] = useState('');
  const [isLocked, setLocked] = useState(false);
  if (error !== seen) {
    setSeen(error);
    setMessage(error?.message ?? '');
    if (error?.type === passwordlessLoginErrorTypes.LIMIT_CODE_ATTEMPTS) setLocked(true);
  }
  return {message, isLocked, clearMessage: () => setMessage(''), unlock: () => setLocked(false)};
};

/** Asks for the code that was sent. */
export const PasswordlessCodeForm = ({
  userEmail,
  handleTryOtherEmail,
  handleVerifyCode,
  passwordlessLoginCodeError,
  isCodeSubmitting,
  isLoading,
  resendCode,
}: Props) => {
  const [code, setCode] = useState('');
  const {message, isLocked, clearMessage, unlock} = useCodeError(passwordlessLoginCodeError);
  const isBusy = isCodeSubmitting || isLoading;

  const handleResend = () => {
    setCode('');
    clearMessage();
    unlock();
    resendCode();
  };

  return (
    <>
      <VerificationHeader email={userEmail} />
      <WarningMessage
        contentStyles={styles.warning}
        iconProps={warningIconProps}
        message={strings.WARNING_MESSAGE()}
        textStyle={styles.warningText}
      />
      <ResendCode isCodeSubmitting={isBusy} onResendCode={handleResend} />
      <CodeInput
        code={code}
        errorMessage={message}
        isChecking={isLoading}
        keyboardType="default"
        onFulfill={clearMessage}
        setCode={setCode}
      />
      <IconButton
        disabled={isBusy || isLocked || code.length !== CELL_COUNT}
        large
        loading={isLoading}
        onPress={() => handleVerifyCode(code)}
        primary
        style={styles.button}
        title={strings.CONTINUE()}
      />
      <TextLink disabled={isCodeSubmitting} onPress={handleTryOtherEmail} title={strings.TRY_OTHER_EMAIL()} />
      <AccountHelpLinks />
    </>
  );
};

const {SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  warning: {alignSelf: 'stretch', backgroundColor: colors.warning50, borderColor: colors.warning200},
  warningText: {color: colors.warning900},
  button: {alignSelf: 'stretch', marginVertical: SPACING_LG},
});
