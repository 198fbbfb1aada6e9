import {useState} from 'react';

import {Card} from '@/app/components/Card';
import {IconButton} from '@/app/components/IconButton';
import {StepIndicator} from '@/app/components/StepIndicator';
import {Text} from '@/app/components/Text';
import {WarningMessage} from '@/app/components/WarningMessage';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const Steps = () => {
  const [position, setPosition] = useState(0);
  return (
    <>
      <StepIndicator
        stepCount={3}
        currentPosition={position}
        currentStepCompleted={false}
        labels={['Masa', 'Primera mitad', 'Segunda mitad']}
      />
      <IconButton small secondary title="Siguiente" onPress={() => setPosition((position + 1) % 3)} />
    </>
  );
};

const Surfaces = () => (
  <>
    <Example name="Card" background={colors.wildSand}>
      <Card style={{padding: 16}}>
        <Text xsBodyBold>Tu pedido</Text>
        <Text>Llega en unos 35 minutos.</Text>
      </Card>
    </Example>
    <Example name="WarningMessage">
      <WarningMessage message="Te enviamos un código por correo." />
      <WarningMessage
        message="Revisa que el número de identificación sea el que aparece en tu documento."
        iconProps={{name: 'alert-circle-outline', size: 20, color: colors.garlic900}}
      />
    </Example>
    <Example name="StepIndicator">
      <Steps />
      <StepIndicator stepCount={3} currentPosition={1} currentStepCompleted />
    </Example>
  </>
);

export default Surfaces;
