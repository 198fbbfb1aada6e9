import {GestureHandlerRootView} from 'react-native-gesture-handler';

/** The browser needs no keyboard handling. */
export const GestureRoot = GestureHandlerRootView;
