import {Fragment} from 'react';
import {ScrollView, type StyleProp, StyleSheet, type ViewStyle} from 'react-native';

import {Separator} from '@/app/components/Separator';
import {colors} from '@/app/styles';

import {type Result, ResultItem} from './ResultItem';

interface Props<Item> {
  items?: readonly Item[];
  onPress: (item: Item) => void;
  /** While true, no row can be pressed. */
  loading?: boolean;
  showIcon?: boolean;
  /** The `id` of the row to mark. */
  selectedId?: Result['id'];
  /** The list's place and height. */
  customStyle?: StyleProp<ViewStyle>;
}

/** A list that floats over what follows it: search results under their field, or the choices of a select field. */
export const ResultsList = <Item extends Result>({
  items = [],
  onPress,
  loading,
  showIcon,
  selectedId,
  customStyle,
}: Props<Item>) => (
  <ScrollView
    contentContainerStyle={styles.content}
    keyboardShouldPersistTaps="handled"
    nestedScrollEnabled
    style={[styles.panel, customStyle]}
  >
    {items.map((item, index) => (
      <Fragment key={index}>
        {index > 0 && <Separator separatorStyle={styles.separator} />}
        <ResultItem
          item={item}
          loading={loading}
          onPress={onPress}
          selected={selectedId !== undefined && item.id === selectedId}
          showIcon={showIcon}
        />
      </Fragment>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  panel: {
    position: 'absolute',
    zIndex: 2,
    alignSelf: 'center',
    width: '100%',
    paddingHorizontal: 20,
    borderRadius: 5,
    backgroundColor: colors.white,
    shadowColor: colors.black,
    shadowOffset: {width: 0, height: 2},
    shadowOpacity: 0.75,
    shadowRadius: 5,
    elevation: 3,
  },
  content: {marginBottom: 5},
  separator: {backgroundColor: colors.oceanGreen},
});
