import {useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {IconButton} from '@/app/components/IconButton';
import {Loader} from '@/app/components/Loader';
import {Text} from '@/app/components/Text';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {withLoadingWhile} from '@/app/components/withLoading';
import EmptyCart from '@drawings/empty_cart.svg';

import {Example} from '../Example';

const Page = withLoadingWhile(
  () => false,
  ({covered}: {covered: boolean}) => covered,
  true,
)(() => <Text>La página sigue cargando detrás.</Text>);

const Covered = () => {
  const [covered, setCovered] = useState(true);
  return (
    <>
      <IconButton onPress={() => setCovered(!covered)} small secondary title={covered ? 'Mostrar' : 'Cubrir'} />
      <View style={styles.low}>
        <Page covered={covered} />
      </View>
    </>
  );
};

const Placeholders = () => (
  <>
    <Example name="Loader" padded={false}>
      <View style={styles.low}>
        <Loader />
      </View>
      <View style={styles.low}>
        <Loader pizzaBox />
      </View>
    </Example>
    <Example name="Loader over a page">
      <Covered />
    </Example>
    <Example name="ErrorView" padded={false}>
      <View style={styles.high}>
        <ErrorView description="Verifique su conexión a internet" />
      </View>
      <View style={styles.high}>
        <ErrorView asset={EmptyCart} handleError={null} title="No tienes direcciones guardadas" />
      </View>
    </Example>
    <Example name="NetworkErrorView" padded={false}>
      <View style={styles.high}>
        <NetworkErrorView handleConnectivity={() => {}} />
      </View>
    </Example>
  </>
);

export default Placeholders;

const styles = StyleSheet.create({low: {height: 140, overflow: 'hidden'}, high: {height: 480}});
