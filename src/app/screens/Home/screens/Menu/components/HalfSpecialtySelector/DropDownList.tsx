import {ScrollView, View} from 'react-native';

import {DropDownListItem} from './DropDownListItem';

interface DropDownItem {
  id: number;
  name?: string;
  description?: string;
}

interface Props<Item> {
  /** What is being chosen, for screen readers. */
  label: string;
  items: readonly Item[];
  selectedItem?: Item;
  onSelect: (item: Item) => void;
}

export const DropDownList = <Item extends DropDownItem>({label, items, selectedItem, onSelect}: Props<Item>) => (
  <ScrollView bounces={false} overScrollMode="never">
    <View aria-label={label} role="radiogroup">
      {items.map(item => (
        <DropDownListItem
          description={item.description}
          isSelected={item.id === selectedItem?.id}
          key={item.id}
          onPress={() => onSelect(item)}
          title={item.name}
        />
      ))}
    </View>
  </ScrollView>
);
