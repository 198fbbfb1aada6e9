import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

/** From this many rows on, an opened list shows that it scrolls. */
export const MAX_ITEMS = 10;

const PANEL_HEIGHT = 509;

export const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 10,
    backgroundColor: colors.white,
  },
  selected: {flexDirection: 'row', alignItems: 'center', gap: 5, width: '90%'},
  selectedText: {flexShrink: 1},
  leftIcon: {width: 18, height: 18},
  // High enough for its rows, until it has to scroll.
  list: {
    flexGrow: 0,
    width: '90%',
    maxHeight: PANEL_HEIGHT,
    paddingHorizontal: 15,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  separator: {backgroundColor: colors.oceanGreen},
  item: {height: 50, justifyContent: 'center'},
});
