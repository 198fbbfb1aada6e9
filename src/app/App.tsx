import {useDeferredValue, useEffect, useRef} from 'react';
import {StyleSheet, View} from 'react-native';
import {SafeAreaProvider} from 'react-native-safe-area-context';

import {ConnectedDialog} from '@/app/components/ConnectedDialog';
import {ErrorBoundary} from '@/app/components/ErrorBoundary';
import {AppNavigator} from '@/app/navigation/AppNavigator';
import {colors} from '@/app/styles';
import {MAX_WINDOW_WIDTH} from '@/config/device';
import {BlurrableScreens} from '@/platform/BlurrableScreens';
import {hideSplash} from '@/platform/splash';
import {wheelProps} from '@/platform/wheel';

import {ErrorView} from './components/ErrorView';
import {startUp} from './start/startUp';
import {useDispatch} from './useDispatch';

/** Starts the app and renders the screens, with the dialogs on top. */
export const App = () => {
  const dispatch = useDispatch();
  const start = useRef<Promise<void>>(undefined);
  // The screens render in time slices, so start-up can handle responses in between.
  const hasScreens = useDeferredValue(true, false);

  useEffect(() => {
    const stops: (() => void)[] = [];
    let isGone = false;
    start.current = startUp(dispatch, listen => {
      if (!isGone) stops.push(listen(dispatch));
    });
    return () => {
      isGone = true;
      stops.forEach(stop => stop());
    };
  }, [dispatch]);

  // Otherwise a start-up that fails at once would reveal an empty page.
  useEffect(() => {
    if (hasScreens) void start.current?.then(hideSplash);
  }, [hasScreens]);

  return (
    <SafeAreaProvider>
      <View {...wheelProps} style={styles.page}>
        <View style={styles.phone}>
          {hasScreens && (
            <>
              <ErrorBoundary fallback={retry => <ErrorView handleError={retry} />}>
                <BlurrableScreens>
                  <AppNavigator />
                </BlurrableScreens>
              </ErrorBoundary>
              <ConnectedDialog />
            </>
          )}
        </View>
      </View>
    </SafeAreaProvider>
  );
};

const styles = StyleSheet.create({
  page: {flex: 1, alignItems: 'center', backgroundColor: colors.basil50},
  phone: {
    flex: 1,
    width: '100%',
    maxWidth: MAX_WINDOW_WIDTH,
    overflow: 'hidden',
    backgroundColor: colors.white,
    // The edge of the column in a wide window.
    boxShadow: '0 0 24px #00000026',
  },
});
