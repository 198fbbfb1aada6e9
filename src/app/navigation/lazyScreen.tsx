import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {ErrorView} from '@/app/components/ErrorView';
import {Loader} from '@/app/components/Loader';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {colors} from '@/app/styles';
import {strings} from '@/config/texts/home';
import {isOffline} from '@/platform/http/connection';
import {bugsnagClient} from '@/platform/monitoring';

import type {AnyScreen} from './ScreenHost';

// Most screens come sooner, and a loader would only flicker.
const LOADER_AFTER_MS = 300;

const PatientLoader = () => {
  const [isLate, setIsLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsLate(true), LOADER_AFTER_MS);
    return () => clearTimeout(timer);
  }, []);
  return <View style={styles.screen}>{isLate && <Loader />}</View>;
};

type Status = 'loading' | 'offline' | 'failed' | 'loaded';

/** Loads a screen when it is first opened, so that the first one doesn't wait for the rest. */
export const lazyScreen = (load: () => Promise<{default: AnyScreen}>) => {
  const loaded: {screen?: AnyScreen} = {};
  const prepare = async () => {
    loaded.screen = (await load()).default;
  };

  const LazyScreen: AnyScreen = props => {
    const [status, setStatus] = useState<Status>(loaded.screen ? 'loaded' : 'loading');

    useEffect(() => {
      if (status !== 'loading') return;
      prepare().then(
        () => setStatus('loaded'),
        async error => {
          const isWithoutNetwork = await isOffline();
          if (!isWithoutNetwork) bugsnagClient.notify(error);
          setStatus(isWithoutNetwork ? 'offline' : 'failed');
        },
      );
    }, [status]);

    const retry = () => setStatus('loading');

    if (loaded.screen) return <loaded.screen {...props} />;
    if (status === 'offline') return <NetworkErrorView handleConnectivity={retry} />;
    if (status === 'failed') {
      return (
        <View style={styles.screen}>
          <ErrorView description={strings.NETWORK_ERROR()} handleError={retry} title={null} />
        </View>
      );
    }
    return <PatientLoader />;
  };

  // A screen that was prepared is drawn with the press, and not after an empty card.
  return Object.assign(LazyScreen, {prepare});
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: colors.white}});
