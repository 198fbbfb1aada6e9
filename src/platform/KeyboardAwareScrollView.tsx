import {ScrollView} from 'react-native';

import type {KeyboardAwareScrollViewProps} from './KeyboardAwareScrollView.types';

/** Browsers bring the focused input into view themselves. */
export const KeyboardAwareScrollView = ({roomUnderField: _room, ...props}: KeyboardAwareScrollViewProps) => (
  <ScrollView {...props} />
);
