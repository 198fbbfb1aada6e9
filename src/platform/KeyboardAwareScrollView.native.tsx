import type {Ref} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';
import {
  KeyboardAwareScrollView as PhoneScrollView,
  type KeyboardAwareScrollViewRef,
} from 'react-native-keyboard-controller';

// Room for the error message under a field.
const ROOM_UNDER_FIELD = 40;

/** Scrolls the focused input above the keyboard. */
export const KeyboardAwareScrollView = ({ref, ...props}: ScrollViewProps & {ref?: Ref<ScrollView>}) => (
  <PhoneScrollView {...props} bottomOffset={ROOM_UNDER_FIELD} ref={ref as Ref<KeyboardAwareScrollViewRef>} />
);
