import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';

import {CodeInput} from '@/app/components/CodeInput';
import {FieldMessage} from '@/app/components/FieldParts';
import {FormPage} from '@/app/components/FormPage';
import {IconButton} from '@/app/components/IconButton';
import {colors, typography, verticalScale} from '@/app/styles';

import {strings} from './texts';

interface Props {
  title?: string;
  subtitle?: string;
  onFulfill: (code: string) => void;
  onResendEmail: () => void;
  onSendCode: () => void;
  /** The code is being checked. */
  verificationLoading: boolean;
  resendEmailLoading: boolean;
  /** A complete code was typed. */
  isCodeFulfilled: boolean;
  /** A new code was asked for. */
  codeSent: boolean;
  /** The identity service's code for the last failure. */
  codeVerificationError?: string;
  /** Further fields, above the send button. */
  children?: ReactNode;
  sendButtonStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** The body of a screen that asks for a code which was just sent. */
export const CodeVerification = ({
  title,
  subtitle,
  onFulfill,
  onResendEmail,
  onSendCode,
  verificationLoading,
  resendEmailLoading,
  isCodeFulfilled,
  codeSent,
  codeVerificationError,
  children,
  sendButtonStyle,
  style,
}: Props) => (
  <FormPage style={style} subtitle={subtitle} title={title}>
    <View style={styles.resend}>
      {!codeSent && (
        <IconButton link loading={resendEmailLoading} onPress={onResendEmail} title={strings.DIDNT_ARRIVE()} />
      )}
      <FieldMessage style={styles.message}>{codeSent ? strings.SENT_EMAIL() : undefined}</FieldMessage>
    </View>
    <CodeInput error={codeVerificationError} isChecking={verificationLoading} onFulfill={onFulfill} />
    {children}
    <IconButton
      disabled={!isCodeFulfilled}
      large
      loading={verificationLoading}
      onPress={onSendCode}
      primary
      style={[styles.send, sendButtonStyle]}
      title={strings.SEND()}
    />
  </FormPage>
);

const styles = StyleSheet.create({
  resend: {alignItems: 'center', marginTop: 10, marginBottom: verticalScale(50)},
  // Dark enough to read: it is the only sign that a new code was sent.
  message: {...typography.primaryButtonTextFont, color: colors.doveGray, textAlign: 'center'},
  send: {marginTop: 40},
});
