import {Keyboard, TextInput} from 'react-native';
import {KeyboardController} from 'react-native-keyboard-controller';

/**
 * Closes the keyboard, and returns whether it was open. On Android, React Native doesn't notice one over a modal, and the
 * library may still take one for open that the system closed while the app was away. So a field needs to have the focus.
 */
export const closeKeyboard = (): boolean => {
  const isOpen = KeyboardController.isVisible() && Boolean(TextInput.State.currentlyFocusedInput());
  if (isOpen) Keyboard.dismiss();
  return isOpen;
};
