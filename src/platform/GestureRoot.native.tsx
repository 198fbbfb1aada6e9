import type {ViewProps} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {KeyboardProvider} from 'react-native-keyboard-controller';

/** Wraps the whole app, to provide gesture and keyboard handling to the screens. */
export const GestureRoot = ({children, ...props}: ViewProps) => (
  <GestureHandlerRootView {...props}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
);
