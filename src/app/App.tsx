import {useEffect} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';

import {ConnectedDialog} from '@/app/components/ConnectedDialog';
import {AppNavigator} from '@/app/navigation/AppNavigator';
import {colors} from '@/app/styles';
import {MAX_WINDOW_WIDTH} from '@/config/device';

import {listenToDevice} from './start/deviceEvents';
import {startUp} from './start/startUp';
import {useDispatch} from './useDispatch';

/** Starts the app and draws it: the screens, and over them the dialogs. */
export const App = () => {
  const dispatch = useDispatch();

  useEffect(() => {
    let stop: (() => void) | undefined;
    let isGone = false;
    void startUp(dispatch, () => {
      if (!isGone) stop = listenToDevice(dispatch);
    });
    return () => {
      isGone = true;
      stop?.();
    };
  }, [dispatch]);

  return (
    <SafeAreaProvider>
      <View style={styles.page}>
        <View style={styles.phone}>
          <AppNavigator />
          <ConnectedDialog />
        </View>
      </View>
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', backgroundColor: colors.basil50},
  phone: {flex: 1, width: '100%', maxWidth: MAX_WINDOW_WIDTH, overflow: 'hidden', backgroundColor: colors.white},
});
