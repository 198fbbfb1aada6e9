import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';
import {isIos, WINDOW_HEIGHT} from '@/config/device';

import {AnimatedPriceButton} from './AnimatedPriceButton';

interface Props {
  title: string;
  /** 0 until the back end has priced the pizza. */
  price: number;
  /** The pizza can't be ordered as it is. */
  disabled: boolean;
  submitLoading: boolean;
  onPress: () => void;
}

/** Floats over the bottom of the sheet. */
export const ConfirmButton = ({title, price, disabled, submitLoading, onPress}: Props) => (
  <AnimatedPriceButton
    disabled={disabled || submitLoading}
    hidePrice={!price}
    loading={submitLoading}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
    title={title}
    total={price}
  />
);

const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 17,
    bottom: WINDOW_HEIGHT * (isIos ? 0.045 : 0.02),
    left: 17,
    height: 50,
    paddingHorizontal: 17,
    borderRadius: 60,
    backgroundColor: colors.oceanGreen,
  },
  disabled: {backgroundColor: colors.alto},
});
