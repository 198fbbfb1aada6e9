import {type ComponentType, createContext, useContext, useState} from 'react';
import {FlatList, type FlatListProps, type ListRenderItem, type ListRenderItemInfo} from 'react-native';

import {useStableCallback} from '@/app/useStableCallback';
import {isPromoFromPromoSelling, type OfferLine, type SelectedPromo} from '@/store/offer/promoFinders';

import {type RowContentProps, type RowProps, SwipeableRow} from './SwipeableRow';

export type {RowContentProps} from './SwipeableRow';

type Props<Item, Content> = Omit<FlatListProps<Item>, 'renderItem' | 'keyExtractor' | 'extraData'> &
  RowProps<Item> & {
    keyExtractor: (item: Item, index: number) => string;
    /** Renders a row's content. It also receives the list's props, except the data and what surrounds the rows. */
    renderItem: ComponentType<Content>;
    /** The rows slide, but an open one can't be deleted. */
    disabled?: boolean;
    currentSelectedPromo?: SelectedPromo;
  } & Omit<Content, keyof RowContentProps<Item>>;

// Reaches the rows past the `FlatList`, which would otherwise re-render all its cells to open or disable one row.
const RenderRow = createContext<ListRenderItem<unknown>>(() => null);
const Cell = (info: ListRenderItemInfo<unknown>) => useContext(RenderRow)(info);
const renderCell = (info: ListRenderItemInfo<unknown>) => <Cell {...info} />;

/**
 * A list whose rows slide left to reveal a delete button. Only one row is open at a time. Given stable callbacks and
 * styles, a row re-renders only for a change of its own.
 */
export const SwipeToDeleteList = <Item extends object, Content extends object>({
  data,
  keyExtractor,
  ListHeaderComponent,
  ListFooterComponent,
  renderItem,
  onDeleteItem,
  onClickItem,
  disabled = false,
  currentSelectedPromo,
  shouldAnimate,
  containerStyle,
  swipeStyle,
  ...listProps
}: Props<Item, Content>) => {
  const [swipedKey, setSwipedKey] = useState<string>();
  const hasSwipedItem = useStableCallback(() => swipedKey !== undefined);
  const rowProps = {onDeleteItem, onClickItem, shouldAnimate, containerStyle, swipeStyle, hasSwipedItem};

  const renderRow = (info: ListRenderItemInfo<Item>) => {
    const key = keyExtractor(info.item, info.index);
    const swiped = key === swipedKey;
    const isPromo = isPromoFromPromoSelling(currentSelectedPromo, info.item as OfferLine);
    return (
      <SwipeableRow
        {...rowProps}
        Content={renderItem as unknown as ComponentType<RowContentProps<Item>>}
        contentProps={listProps}
        info={info}
        isPromoFromPromoSelling={isPromo}
        onSwipe={setSwipedKey}
        rowKey={key}
        shouldDisable={(disabled && swiped) || isPromo}
        swiped={swiped}
      />
    );
  };

  return (
    <RenderRow value={renderRow as ListRenderItem<unknown>}>
      <FlatList
        showsHorizontalScrollIndicator={false}
        {...listProps}
        ListFooterComponent={ListFooterComponent}
        ListHeaderComponent={ListHeaderComponent}
        data={data}
        keyExtractor={keyExtractor}
        renderItem={renderCell}
      />
    </RenderRow>
  );
};
