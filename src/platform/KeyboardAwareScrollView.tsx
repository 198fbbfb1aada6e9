/** Browsers bring the focused input into view themselves. */
export {ScrollView as KeyboardAwareScrollView} from 'react-native';
