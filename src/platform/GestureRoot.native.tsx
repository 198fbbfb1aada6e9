import type {ViewProps} from 'react-native';
import {GestureHandlerRootView} from 'react-native-gesture-handler';
import {KeyboardProvider} from 'react-native-keyboard-controller';

/** Around the whole app: gestures and the keyboard's movements reach the screens through it. */
export const GestureRoot = ({children, ...props}: ViewProps) => (
  <GestureHandlerRootView {...props}>
    <KeyboardProvider>{children}</KeyboardProvider>
  </GestureHandlerRootView>
);
