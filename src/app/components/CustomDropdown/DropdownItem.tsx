import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';

import {styles} from './styles';

interface Props<Item> {
  item: Item;
  itemNameSelector: (item: Item) => string | undefined;
  onPress: (item: Item) => void;
}

export const DropdownItem = <Item,>({item, itemNameSelector, onPress}: Props<Item>) => (
  <Touchable onPress={() => onPress(item)} style={styles.item}>
    <CustomText textProps={{numberOfLines: 2}}>{itemNameSelector(item)}</CustomText>
  </Touchable>
);
