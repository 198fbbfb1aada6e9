import {StyleSheet} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {colors} from '@/app/styles';

interface Props {
  title: string;
  disabled?: boolean;
  loading?: boolean;
  onPress: () => void;
}

/** A secondary action, under a screen's buttons. */
export const TextLink = (props: Props) => <IconButton {...props} link textStyle={styles.text} />;

const styles = StyleSheet.create({
  text: {color: colors.success500, textAlign: 'center', textDecorationLine: 'underline'},
});
