import {type ReactElement, useState} from 'react';
import {Keyboard, StyleSheet} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {Icon} from '@/app/components/Icon';
import {ResultsList} from '@/app/components/ResultsList';
import type {Result} from '@/app/components/ResultsList/ResultItem';
import {TextField} from '@/app/components/TextField';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

interface Props<Item> {
  items: readonly Item[];
  selectedId?: Result['id'];
  /** The field's label, and the list's accessible name. */
  placeholder: string;
  /** Shown before the caret. */
  icon?: ReactElement;
  error?: string;
  disabled?: boolean;
  onOptionPress: (item: Item) => void;
}

const caret = <Icon color={colors.grey300} name="caret-down-outline" size={18} />;

/** A read-only field that opens its options in a list over the screen. */
export const OptionsDropdown = <Item extends Result>({
  items,
  selectedId,
  placeholder,
  icon,
  error,
  disabled,
  onOptionPress,
}: Props<Item>) => {
  const [isOpen, setOpen] = useState(false);

  const open = () => {
    Keyboard.dismiss();
    setOpen(true);
  };

  const handleSelect = (item: Item) => {
    onOptionPress(item);
    setOpen(false);
  };

  return (
    <>
      <Touchable aria-expanded={isOpen} disabled={disabled} onPress={open}>
        <TextField
          error={error}
          invalid={Boolean(error)}
          itsButton
          placeholder={placeholder}
          rightIcon={icon}
          rightTextComponent={caret}
          value={items.find(({id}) => id === selectedId)}
        />
      </Touchable>
      <BaseModal
        accessibilityLabel={placeholder}
        animationType="fade"
        closeOnOverlayPress
        onRequestClose={() => setOpen(false)}
        visible={isOpen}
      >
        <ResultsList customStyle={styles.list} items={items} onPress={handleSelect} selectedId={selectedId} />
      </BaseModal>
    </>
  );
};

const styles = StyleSheet.create({
  list: {position: 'relative', flexGrow: 0, width: '90%'},
});
