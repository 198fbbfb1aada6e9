import type {TouchableOpacityProps} from 'react-native';

/** A finger needs this many points in both directions. */
export const MIN_TOUCH_SIZE = 44;

export type TouchableProps = TouchableOpacityProps;
