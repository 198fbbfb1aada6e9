/** Browsers make room for the keyboard themselves. */
export {View as KeyboardAvoidingView} from 'react-native';
