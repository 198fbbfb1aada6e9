import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {Loader} from '@/app/components/Loader';
import {NetworkErrorView} from '@/app/components/WithNetworkError';
import {colors} from '@/app/styles';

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

/** Loads a screen when it is first opened, so that the first one doesn't wait for the rest. */
export const later = (load: () => Promise<{default: AnyScreen}>): AnyScreen => {
  const loaded: {screen?: AnyScreen} = {};

  return function LaterScreen(props) {
    const [status, setStatus] = useState<'loading' | 'failed' | 'loaded'>(loaded.screen ? 'loaded' : 'loading');

    useEffect(() => {
      if (status !== 'loading') return;
      load().then(
        module => {
          loaded.screen = module.default;
          setStatus('loaded');
        },
        () => setStatus('failed'),
      );
    }, [status]);

    if (loaded.screen) return <loaded.screen {...props} />;
    return status === 'failed' ? (
      <NetworkErrorView handleConnectivity={() => setStatus('loading')} />
    ) : (
      <PatientLoader />
    );
  };
};

const styles = StyleSheet.create({screen: {flex: 1, backgroundColor: colors.white}});
