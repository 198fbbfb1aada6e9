import type {Ref} from 'react';
import type {ScrollView, ScrollViewProps} from 'react-native';

export interface KeyboardAwareScrollViewProps extends ScrollViewProps {
  /** How far above the keyboard the focused input is kept, for what belongs under it. Phones only. */
  roomUnderField?: number;
  ref?: Ref<ScrollView>;
}
