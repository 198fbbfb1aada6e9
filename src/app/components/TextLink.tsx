import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

import {IconButton} from './IconButton';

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
