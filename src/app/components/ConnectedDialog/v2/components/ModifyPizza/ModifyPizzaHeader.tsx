import {StyleSheet} from 'react-native';

import {Touchable} from '@/app/components/Touchable';
import {isIos} from '@/config/device';
import {strings} from '@/config/texts/home';
import Close from '@drawings/ic-close-gray.svg';

/** The close button, which stays in the sheet's corner while the content scrolls. */
export const ModifyPizzaHeader = ({onClose}: {onClose: () => void}) => (
  <Touchable accessibilityLabel={strings.CLOSE()} onPress={onClose} style={styles.button}>
    <Close size={isIos ? 27 : 25} />
  </Touchable>
);

const styles = StyleSheet.create({button: {position: 'absolute', top: 0, right: 0, zIndex: 1, padding: 10}});
