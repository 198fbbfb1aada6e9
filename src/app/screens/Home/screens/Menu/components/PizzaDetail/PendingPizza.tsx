import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {Loader} from '@/app/components/Loader';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import type {LoadStatus} from '@/app/useLoadStatus';
import {strings} from '@/config/texts/home';

import {UnavailableProduct} from '../FailedOffer';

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
