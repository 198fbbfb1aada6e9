import {AuthColumn} from '../../components/AuthColumn';

import {PasswordlessCodeForm} from './PasswordlessCodeForm';
import {PasswordlessEmailForm} from './PasswordlessEmailForm';
import type {usePasswordlessLogin} from './usePasswordlessLogin';

type Props = ReturnType<typeof usePasswordlessLogin>;

export const PasswordlessLoginLayout = ({
  error,
  isCodeSubmitting,
  isLoading,
  showVerification,
  userEmail,
  handleCodeSubmitting,
  handleVerifyCode,
  handleResendCode,
  handleGoback,
  handleInputChangeAndClearError,
  handleTryOtherEmail,
}: Props) => (
  <AuthColumn>
    {showVerification ? (
      <PasswordlessCodeForm
        handleTryOtherEmail={handleTryOtherEmail}
        handleVerifyCode={handleVerifyCode}
        isCodeSubmitting={isCodeSubmitting}
        isLoading={isLoading}
        passwordlessLoginCodeError={error}
        resendCode={handleResendCode}
        userEmail={userEmail}
      />
    ) : (
      <PasswordlessEmailForm
        handleCodeSubmitting={handleCodeSubmitting}
        handleGoback={handleGoback}
        isLoading={isLoading}
        onInputChange={handleInputChangeAndClearError}
        passwordlessLoginEmailError={error?.message}
      />
    )}
  </AuthColumn>
);
