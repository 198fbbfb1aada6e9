import {useState} from 'react';
import {View} from 'react-native';

import {ModalWrapper} from '@/app/components/ModalWrapper';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';

import {Example} from '../Example';

const ignore = () => {};

const Measured = () => {
  const [distance, setDistance] = useState<number>();
  return (
    <View style={{height: 420}}>
      <ModalWrapper
        title="Elige tu mitad"
        titleComponent={<Text center>Desde 1 ingrediente</Text>}
        shouldShowGoBack
        shouldShowClose
        onGoBack={ignore}
        updateGestureResponseDistance={setDistance}
      >
        <Text center>Se cierra deslizando desde los primeros {distance} puntos</Text>
      </ModalWrapper>
    </View>
  );
};

const Modals = () => (
  <>
    <Example name="Header" padded={false} background={colors.boulder}>
      <Measured />
    </Example>
    <Example name="Shortened, only content" padded={false} background={colors.boulder}>
      <View style={{height: 300}}>
        <ModalWrapper shouldShowHeader={false} styleContainer={{flex: 0.5}}>
          <Text center>Contenido</Text>
        </ModalWrapper>
      </View>
    </Example>
  </>
);

export default Modals;
