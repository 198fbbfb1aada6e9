import type {ReactElement} from 'react';
import {Keyboard} from 'react-native';

import {colors} from '@/app/styles';

import {Icon} from './Icon';
import {TextField} from './TextField';
import {Touchable} from './Touchable';

interface Props {
  placeholder: string;
  value?: string | {title?: string};
  /** Shown before the caret. */
  icon?: ReactElement;
  error?: string;
  disabled?: boolean;
  /** Whether the options show, where they open over the field's own screen. */
  expanded?: boolean;
  onPress: () => void;
}

const caret = <Icon color={colors.grey300} name="caret-down-outline" size={18} />;

/** A read-only field: a press opens what its value is chosen from. */
export const SelectorField = ({placeholder, value, icon, error, disabled, expanded, onPress}: Props) => {
  const open = () => {
    Keyboard.dismiss();
    onPress();
  };

  return (
    <Touchable aria-expanded={expanded} disabled={disabled} onPress={open}>
      <TextField
        error={error}
        invalid={Boolean(error)}
        itsButton
        placeholder={placeholder}
        rightIcon={icon}
        rightTextComponent={caret}
        value={value}
      />
    </Touchable>
  );
};
