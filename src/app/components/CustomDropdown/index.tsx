// Only the classic builders use this: see docs/guide.md.

import {useEffect, useRef, useState} from 'react';
import {FlatList, type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {CustomText} from '@/app/components/CustomText';
import {Picture} from '@/app/components/Picture';
import {Separator} from '@/app/components/Separator';
import {Touchable} from '@/app/components/Touchable';
import type {SourceModel} from '@/utils/models';
import {getVariantName} from '@/utils/products';
import AngleDown from '@drawings/ic_angle_down_grey.svg';

import {DropdownItem} from './DropdownItem';
import {MAX_ITEMS, styles} from './styles';

/** An option. Its name fields are only used when the caller doesn't say what a row shows. */
interface Choice {
  id: number;
  dropdownText?: string | null;
  name?: string | null;
  title?: string | null;
}

interface Props<Item> {
  items: readonly Item[];
  onSelectItem: (item: Item) => void;
  /** What the field shows; the caller keeps the choice. */
  selectedOption?: string;
  itemNameSelector?: (item: Item) => string | undefined;
  /** Lets the list be closed without a choice. An empty list always can be. */
  closeOnOverlayPress?: boolean;
  leftIcon?: SourceModel;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

const FLASH_DELAY = 300;

const RowSeparator = () => <Separator separatorStyle={styles.separator} />;

/** A field that opens the list of its choices. */
export const CustomDropdown = <Item extends Choice>({
  items,
  onSelectItem,
  selectedOption,
  itemNameSelector = item => getVariantName(item),
  closeOnOverlayPress,
  leftIcon,
  style,
  textStyle,
}: Props<Item>) => {
  const list = useRef<FlatList<Item>>(null);
  const [visible, setVisible] = useState(false);
  const isLong = items.length >= MAX_ITEMS;

  useEffect(() => {
    if (!visible || !isLong) return;
    const timer = setTimeout(() => list.current?.flashScrollIndicators(), FLASH_DELAY);
    return () => clearTimeout(timer);
  }, [visible, isLong]);

  const close = () => setVisible(false);

  const choose = (item: Item) => {
    close();
    onSelectItem(item);
  };

  return (
    <>
      <Touchable aria-expanded={visible} onPress={() => setVisible(true)} style={[styles.field, style]}>
        <View style={styles.selected}>
          <Picture resizeMode="contain" source={leftIcon} style={styles.leftIcon} />
          <CustomText borderless selector style={[styles.selectedText, textStyle]}>
            {selectedOption}
          </CustomText>
        </View>
        <AngleDown size={15} />
      </Touchable>
      <BaseModal
        accessibilityLabel={selectedOption}
        closeOnOverlayPress={closeOnOverlayPress || !items.length}
        onRequestClose={close}
        visible={visible}
      >
        <FlatList
          ItemSeparatorComponent={RowSeparator}
          data={items}
          keyExtractor={({id}) => String(id)}
          ref={list}
          renderItem={({item}) => <DropdownItem item={item} itemNameSelector={itemNameSelector} onPress={choose} />}
          style={styles.list}
        />
      </BaseModal>
    </>
  );
};
