import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import IconNote from '@drawings/ic_note.svg';

export interface Result {
  id?: number | string;
  title?: string;
  /** Where the result was found. */
  sectionName?: string;
}

interface Props<Item> {
  item: Item;
  onPress: (item: Item) => void;
  showIcon?: boolean;
  selected?: boolean;
  loading?: boolean;
}

// ARIA allows a selected tab or option, but not a selected button.
const currentInBrowser = (selected?: boolean) => ({'aria-current': selected});

export const ResultItem = <Item extends Result>({item, onPress, showIcon, selected, loading}: Props<Item>) => (
  <Touchable
    accessibilityState={{selected}}
    {...currentInBrowser(selected)}
    disabled={loading}
    onPress={() => onPress(item)}
    style={styles.row}
  >
    {showIcon && <IconNote size={15} style={styles.icon} />}
    <View style={styles.texts}>
      <CustomText left style={[styles.title, selected && styles.selected]}>
        {item.title}
      </CustomText>
      {Boolean(item.sectionName) && <CustomText secondary>{`- ${item.sectionName}`}</CustomText>}
    </View>
  </Touchable>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', paddingVertical: 15},
  icon: {marginRight: 10, marginTop: 4},
  texts: {flex: 1, flexDirection: 'row', flexWrap: 'wrap'},
  title: {width: '90%', marginBottom: 5},
  selected: {color: colors.success500},
});
