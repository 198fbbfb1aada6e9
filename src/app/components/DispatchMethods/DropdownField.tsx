import {StyleSheet, View} from 'react-native';

import {ResultsList} from '@/app/components/ResultsList';
import type {Result} from '@/app/components/ResultsList/ResultItem';
import {SelectorField} from '@/app/components/SelectorField';
import {colors} from '@/app/styles';

interface Props<Item> {
  items: readonly Item[];
  selected?: Item;
  placeholder: string;
  showList: boolean;
  onPress: () => void;
  onOptionPress: (item: Item) => void;
}

/** A field whose options open above it. Its owner opens and closes them. */
export const DropdownField = <Item extends Result>(props: Props<Item>) => {
  const {items, selected, placeholder, showList, onPress, onOptionPress} = props;

  return (
    <View>
      <SelectorField expanded={showList} onPress={onPress} placeholder={placeholder} value={selected} />
      {showList && (
        <ResultsList customStyle={styles.list} items={items} onPress={onOptionPress} selectedId={selected?.id} />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  list: {bottom: '100%', marginBottom: 6, borderWidth: 1, borderColor: colors.grey100},
});
