import {KeyboardAvoidingView as PhoneView} from 'react-native-keyboard-controller';

import type {KeyboardAvoidingViewProps} from './KeyboardAvoidingView.types';

/** Keeps its content above the keyboard. Android needs this too: an edge-to-edge window is never resized. */
export const KeyboardAvoidingView = ({isBelowHeader, ...props}: KeyboardAvoidingViewProps) => (
  <PhoneView {...props} automaticOffset={isBelowHeader} behavior="padding" />
);
