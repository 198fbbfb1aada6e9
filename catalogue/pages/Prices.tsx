import {useState} from 'react';
import {View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';

import {Example} from '../Example';

const ignore = () => {};

const Counting = () => {
  const [total, setTotal] = useState(12500);
  const [loading, setLoading] = useState(false);
  const [presses, setPresses] = useState(0);
  return (
    <>
      <TotalPriceButton title="Agregar" total={total} loading={loading} onPress={() => setPresses(presses + 1)} />
      <View style={{flexDirection: 'row', justifyContent: 'center', gap: 8}}>
        <IconButton small secondary title="Más caro" onPress={() => setTotal(total + 7900)} />
        <IconButton small secondary title={loading ? 'Listo' : 'Cargar'} onPress={() => setLoading(!loading)} />
      </View>
      <Text center>Pulsado {presses}</Text>
    </>
  );
};

const Prices = () => (
  <>
    <Example name="Counting">
      <Counting />
    </Example>
    <Example name="States">
      <TotalPriceButton title="Agregar" total={12500} quantity={3} onPress={ignore} />
      <TotalPriceButton title="Agregar" total={12500} quantity={0} onPress={ignore} />
      <TotalPriceButton title="Confirmar el pedido" total={1234500} onPress={ignore} />
      <TotalPriceButton title="Continuar" total={12500} hideDelta onPress={ignore} />
      <TotalPriceButton title="Continuar" total={12500} disabled onPress={ignore} />
      <TotalPriceButton title="Continuar" total={12500} hidePrice onPress={ignore} />
    </Example>
  </>
);

export default Prices;
