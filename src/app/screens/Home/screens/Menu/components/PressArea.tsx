import {Touchable} from '@/app/components/Touchable';
import type {TouchableProps} from '@/app/components/Touchable/types';

/** A part of a card that does what the card's button does. Keyboards and screen readers stop at the button alone. */
export const PressArea = (props: TouchableProps) => (
  <Touchable accessibilityRole="none" accessible={false} focusable={false} {...props} />
);
