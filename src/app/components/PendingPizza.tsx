import {StyleSheet, View} from 'react-native';

import type {LoadStatus} from '@/app/useLoadStatus';
import {strings} from '@/config/texts/home';

import {ErrorView} from './ErrorView';
import {UnavailableProduct} from './FailedOffer';
import {Loader} from './Loader';
import {NetworkErrorView} from './WithNetworkError';

export const LoadingPizza = () => (
  <View style={styles.area}>
    <Loader pizzaBox />
  </View>
);

interface Props {
  status: LoadStatus;
  onBack: () => void;
  onRetry: () => void;
}

export const FailedPizza = ({status, onBack, onRetry}: Props) => (
  <View style={styles.area}>
    {status === 'unavailable' && <UnavailableProduct onBack={onBack} />}
    {status === 'offline' && <NetworkErrorView handleConnectivity={onRetry} />}
    {status === 'failed' && <ErrorView description={strings.NETWORK_ERROR()} handleError={onRetry} title={null} />}
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', marginVertical: 20},
});
