import {type ComponentType, memo, useEffect, useEffectEvent, useRef, useState} from 'react';
import {type ListRenderItemInfo, type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';
import {shallowEqual} from 'react-redux';

import {Collapsible} from '@/app/components/Collapsible';
import {activeOpacities} from '@/app/components/CustomButton';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import {DeleteButton} from './DeleteButton';
import {SlidingContent, useSliding} from './sliding';

/** What the content of a row gets, besides the list's own properties. */
export interface RowContentProps<Item> extends ListRenderItemInfo<Item> {
  /** The row is being deleted. */
  disabled: boolean;
  /** The row is the promotion chosen among the suggested ones, which can't be deleted. */
  isPromoFromPromoSelling: boolean;
  showDeleteButton: () => void;
  hideDeleteButton: () => void;
}

export interface RowProps<Item> {
  /** Resolves when the deletion has finished; a row that still exists then expands again, closed. */
  onDeleteItem: (item: Item) => Promise<unknown>;
  onClickItem?: (item: Item) => void;
  shouldAnimate?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  /** Of the part that slides. */
  swipeStyle?: StyleProp<ViewStyle>;
}

interface Props<Item> extends RowProps<Item> {
  info: ListRenderItemInfo<Item>;
  Content: ComponentType<RowContentProps<Item>>;
  contentProps: object;
  isPromoFromPromoSelling: boolean;
  shouldDisable: boolean;
  rowKey: string;
  hasSwipedItem: () => boolean;
  /** This row holds the swiped item. */
  swiped: boolean;
  /** Gets the key of the row that opens, or none to close the open one. */
  onSwipe: (key: string | undefined) => void;
}

const Row = <Item,>({
  info,
  Content,
  contentProps,
  isPromoFromPromoSelling,
  shouldDisable,
  hasSwipedItem,
  swiped,
  rowKey,
  onSwipe,
  onDeleteItem,
  onClickItem,
  shouldAnimate,
  containerStyle,
  swipeStyle,
}: Props<Item>) => {
  const {item} = info;
  const {motion, open, close} = useSliding(() => onSwipe(rowKey));
  const [isDeleting, setDeleting] = useState(false);
  const isOpenForFocus = useRef(false);
  const isOtherSwiped = () => hasSwipedItem() && !swiped;

  const closeRow = useEffectEvent(close);
  useEffect(() => {
    if (!swiped) closeRow();
  }, [swiped]);

  const press = () => {
    if (isOtherSwiped()) onSwipe(undefined);
    else onClickItem?.(item);
  };

  const acceptDeletion = () => {
    if (shouldDisable || isDeleting) return;
    // Only a screen reader gets here, since the row covers the button: its next press deletes.
    if (isOtherSwiped()) open();
    else setDeleting(true);
  };

  const reportDeletion = async () => {
    // No row is open any more: a press on another one selects it, and an item that takes over this row's key shows closed.
    if (swiped) onSwipe(undefined);
    try {
      await onDeleteItem(item);
    } finally {
      setDeleting(false);
    }
  };

  const openForFocus = () => {
    if (swiped) return;
    isOpenForFocus.current = true;
    open();
  };

  const closeAfterFocus = () => {
    if (isOpenForFocus.current) onSwipe(undefined);
    isOpenForFocus.current = false;
  };

  return (
    <View style={[styles.row, containerStyle]}>
      <SlidingContent motion={motion} style={[styles.content, swipeStyle]}>
        <Collapsible collapseCallback={reportDeletion} collapsed={isDeleting} shouldAnimate={shouldAnimate}>
          <Touchable
            accessible={!!onClickItem}
            accessibilityRole={onClickItem ? 'button' : 'none'}
            activeOpacity={activeOpacities.NONE}
            focusable={!!onClickItem}
            onPress={press}
          >
            <Content
              {...contentProps}
              {...info}
              disabled={isDeleting}
              hideDeleteButton={close}
              isPromoFromPromoSelling={isPromoFromPromoSelling}
              showDeleteButton={open}
            />
          </Touchable>
        </Collapsible>
      </SlidingContent>
      <DeleteButton
        disabled={shouldDisable}
        motion={motion}
        onBlur={closeAfterFocus}
        onDelete={acceptDeletion}
        onFocus={openForFocus}
      />
    </View>
  );
};

// The list builds `info` and `contentProps` anew at each render.
export const SwipeableRow = memo(
  Row,
  ({info, contentProps, ...before}, {info: nextInfo, contentProps: nextContentProps, ...after}) =>
    shallowEqual(before, after) && shallowEqual(info, nextInfo) && shallowEqual(contentProps, nextContentProps),
) as typeof Row;

const styles = StyleSheet.create({
  row: {overflow: 'hidden'},
  // Covers the button, which comes later in the tree to keep the tab order.
  content: {zIndex: 1, backgroundColor: colors.white},
});
