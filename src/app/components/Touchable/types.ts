import type {TouchableOpacityProps} from 'react-native';

/** The minimum touch target, in points. */
export const MIN_TOUCH_SIZE = 44;

export type TouchableProps = TouchableOpacityProps;
