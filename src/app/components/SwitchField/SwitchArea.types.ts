import type {ReactNode} from 'react';

export interface SwitchAreaProps {
  /** The switch. */
  children: ReactNode;
  disabled: boolean;
  /** A press beside the switch. */
  onPress: () => void;
}
