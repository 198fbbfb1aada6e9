import type {SwitchAreaProps} from './SwitchArea.types';

const style = {display: 'flex', alignItems: 'center', minHeight: 44, paddingRight: 10} as const;
// Phones dim a disabled switch themselves.
const disabledStyle = {...style, opacity: 0.5};

/** Enlarges the touch target around the switch: the browser forwards a press on a label to the input inside. */
export const SwitchArea = ({children, disabled}: SwitchAreaProps) => (
  <label style={disabled ? disabledStyle : style}>{children}</label>
);
