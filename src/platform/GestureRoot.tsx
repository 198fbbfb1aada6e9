import {View} from 'react-native';

/** The browser needs no gesture provider. */
export const GestureRoot = View;
