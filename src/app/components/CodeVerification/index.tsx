import type {ReactNode} from 'react';
import {StyleSheet, View, type StyleProp, type ViewStyle} from 'react-native';

import {CodeInput} from '@/app/components/CodeInput';
import {FieldMessage} from '@/app/components/FieldParts';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens, typography, verticalScale} from '@/app/styles';
import {KeyboardAwareScrollView} from '@/platform/KeyboardAwareScrollView';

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
  /** What the identity service calls the last failure. */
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
  <KeyboardAwareScrollView
    bounces={false}
    contentContainerStyle={[styles.content, style]}
    keyboardShouldPersistTaps="handled"
    style={styles.screen}
  >
    <Text center mHeading textProps={{accessibilityRole: 'header'}}>
      {title}
    </Text>
    <Text center style={styles.subtitle} xsBody>
      {subtitle}
    </Text>
    <View style={styles.resend}>
      {!codeSent && (
        <IconButton link loading={resendEmailLoading} onPress={onResendEmail} title={strings.DIDNT_ARRIVE()} />
      )}
      <FieldMessage style={styles.notice}>{codeSent ? strings.SENT_EMAIL() : undefined}</FieldMessage>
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
  </KeyboardAwareScrollView>
);

const {SPACING_MD, SPACING_LG, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  content: {paddingTop: SPACING_XL, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_LG},
  subtitle: {marginVertical: 20},
  resend: {alignItems: 'center', marginTop: 10, marginBottom: verticalScale(50)},
  // Dark enough to be read: it is all that tells of the new code.
  notice: {...typography.primaryButtonTextFont, color: colors.doveGray, textAlign: 'center'},
  send: {marginTop: 40},
});
