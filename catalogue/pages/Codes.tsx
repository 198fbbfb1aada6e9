import {useState} from 'react';

import {CodeInput} from '@/app/components/CodeInput';
import {CodeVerification} from '@/app/components/CodeVerification';

import {Example} from '../Example';

const nothing = () => {};

const Verification = () => {
  const [code, setCode] = useState('');
  const [codeSent, setCodeSent] = useState(false);
  return (
    <CodeVerification
      codeSent={codeSent}
      isCodeFulfilled={Boolean(code)}
      onFulfill={setCode}
      onResendEmail={() => setCodeSent(true)}
      onSendCode={nothing}
      resendEmailLoading={false}
      subtitle="Ingresa el código que recibiste en tu email"
      title="Verificar cuenta"
      verificationLoading={false}
    />
  );
};

const Codes = () => (
  <>
    <Example name="CodeVerification" padded={false}>
      <Verification />
    </Example>
    <Example name="A wrong code">
      <CodeInput code="123456" error="CodeMismatchException" onFulfill={nothing} />
    </Example>
    <Example name="Letters and digits">
      <CodeInput keyboardType="default" onFulfill={nothing} />
    </Example>
  </>
);

export default Codes;
