import {type ReactElement, useState} from 'react';
import {StyleSheet} from 'react-native';

import {BaseModal} from './BaseModal';
import {ResultsList} from './ResultsList';
import type {Result} from './ResultsList/ResultItem';
import {SelectorField} from './SelectorField';

interface Props<Item> {
  items: readonly Item[];
  selectedId?: Result['id'];
  /** The field's value while no item is selected. */
  unlisted?: string;
  /** The field's label, and the list's accessible name. */
  placeholder: string;
  /** Shown before the caret. */
  icon?: ReactElement;
  error?: string;
  disabled?: boolean;
  onOptionPress: (item: Item) => void;
}

/** A read-only field that opens its options in a list over the screen. */
export const OptionsDropdown = <Item extends Result>({
  items,
  selectedId,
  unlisted,
  placeholder,
  icon,
  error,
  disabled,
  onOptionPress,
}: Props<Item>) => {
  const [isOpen, setOpen] = useState(false);

  const handleSelect = (item: Item) => {
    onOptionPress(item);
    setOpen(false);
  };

  return (
    <>
      <SelectorField
        disabled={disabled}
        error={error}
        expanded={isOpen}
        icon={icon}
        onPress={() => setOpen(true)}
        placeholder={placeholder}
        value={items.find(({id}) => id === selectedId) ?? unlisted}
      />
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
  list: {position: 'relative', flexGrow: 0, width: '90%', maxHeight: '90%'},
});
