import type {ViewProps} from 'react-native';
import {KeyboardAvoidingView as PhoneView} from 'react-native-keyboard-controller';

/** Keeps its content above the keyboard. Android needs this too: an edge-to-edge window is never resized. */
export const KeyboardAvoidingView = (props: ViewProps) => <PhoneView {...props} behavior="padding" />;
