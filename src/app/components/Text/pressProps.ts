import {type GestureResponderEvent, Platform, type Role, type TextProps} from 'react-native';

export type PressHandler = (event: GestureResponderEvent) => void;

// Browsers only activate real buttons and links from the keyboard, and a text is neither.
const withKeys = (onPress: PressHandler) => ({
  onKeyDown: (event: KeyboardEvent) => {
    if (event.key !== 'Enter' && event.key !== ' ') return;
    event.preventDefault();
    event.stopPropagation();
    onPress(event as unknown as GestureResponderEvent);
  },
});

/** A text with an action is a button for a screen reader and a keyboard, unless its `textProps` name another role. */
export const pressProps = (onPress: PressHandler | undefined, {role, accessibilityRole}: TextProps = {}) =>
  onPress && {
    role: role ?? (accessibilityRole ? undefined : ('button' as Role)),
    ...(Platform.OS === 'web' && withKeys(onPress)),
  };
