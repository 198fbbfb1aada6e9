import {View} from 'react-native';

import type {KeyboardAvoidingViewProps} from './KeyboardAvoidingView.types';

/** Browsers make room for the keyboard themselves. */
export const KeyboardAvoidingView = ({isBelowHeader: _isBelowHeader, ...props}: KeyboardAvoidingViewProps) => (
  <View {...props} />
);
