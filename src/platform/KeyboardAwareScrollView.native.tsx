import type {Ref} from 'react';
import {
  KeyboardAwareScrollView as PhoneScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

import type {KeyboardAwareScrollViewProps} from './KeyboardAwareScrollView.types';

/** By default there is room for an error message. */
const ERROR_HEIGHT = 40;

/** Scrolls the focused input above the keyboard. */
export const KeyboardAwareScrollView = ({
  ref,
  roomUnderField = ERROR_HEIGHT,
  ...props
}: KeyboardAwareScrollViewProps) => (
  <PhoneScrollView {...props} bottomOffset={roomUnderField} ref={ref as Ref<KeyboardAwareScrollViewRef>} />
);
