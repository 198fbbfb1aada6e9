import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {Loader} from '@/app/components/Loader';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {strings} from '@/config/texts/home';

export const LoadingPizza = () => (
  <View style={styles.area}>
    <Loader pizzaBox />
  </View>
);

interface Props {
  isOffline: boolean;
  onRetry: () => void;
}

export const FailedPizza = ({isOffline, onRetry}: Props) => (
  <View style={styles.area}>
    {isOffline ? (
      <NetworkErrorView handleConnectivity={onRetry} />
    ) : (
      <ErrorView description={strings.NETWORK_ERROR()} handleError={onRetry} title={null} />
    )}
  </View>
);

const styles = StyleSheet.create({
  area: {flex: 1, justifyContent: 'center', marginVertical: 20},
});
