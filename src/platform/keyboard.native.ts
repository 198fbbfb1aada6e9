import {Keyboard, TextInput} from 'react-native';
import {KeyboardController} from 'react-native-keyboard-controller';

/**
 * Closes the keyboard, and returns whether it was open. On Android, React Native doesn't notice a keyboard over a modal. The
 * library does, but may still report one that the system closed while the app was away, so a field must have the focus, too.
 */
export const closeKeyboard = (): boolean => {
  const isOpen = KeyboardController.isVisible() && Boolean(TextInput.State.currentlyFocusedInput());
  if (isOpen) Keyboard.dismiss();
  return isOpen;
};
