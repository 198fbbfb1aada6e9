import type {ViewProps} from 'react-native';

export interface KeyboardAvoidingViewProps extends ViewProps {
  /** The view starts below something else, such as the screen's header. */
  isBelowHeader?: boolean;
}
