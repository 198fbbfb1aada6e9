import {View} from 'react-native';

/** A browser recognises its gestures by itself. */
export const GestureRoot = View;
