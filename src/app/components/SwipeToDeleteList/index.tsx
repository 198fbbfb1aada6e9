import {type ComponentType, useState} from 'react';
import {FlatList, type FlatListProps} from 'react-native';

import {isPromoFromPromoSelling, type OfferLine, type SelectedPromo} from '@/store/offer/promoFinders';

import {type RowContentProps, type RowProps, SwipeableRow} from './SwipeableRow';

export type {RowContentProps} from './SwipeableRow';

type Props<Item, Content> = Omit<FlatListProps<Item>, 'renderItem' | 'keyExtractor' | 'extraData'> &
  RowProps<Item> & {
    keyExtractor: (item: Item) => string;
    /** Renders a row's content. It also receives the list's props. */
    renderItem: ComponentType<Content>;
    /** The rows slide, but none can be deleted. */
    disabled?: boolean;
    currentSelectedPromo?: SelectedPromo;
  } & Omit<Content, keyof RowContentProps<Item>>;

/** A list whose rows slide left to reveal a delete button. Only one row is open at a time. */
export const SwipeToDeleteList = <Item extends object, Content extends object>({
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
  const {keyExtractor} = listProps;
  const [swipedItem, setSwipedItem] = useState<Item>();
  const rowProps = {onDeleteItem, onClickItem, shouldAnimate, containerStyle, swipeStyle};

  return (
    <FlatList
      showsHorizontalScrollIndicator={false}
      {...listProps}
      extraData={swipedItem}
      renderItem={info => {
        const isPromo = isPromoFromPromoSelling(currentSelectedPromo, info.item as OfferLine);
        return (
          <SwipeableRow
            {...rowProps}
            Content={renderItem as unknown as ComponentType<RowContentProps<Item>>}
            contentProps={listProps}
            hasSwipedItem={!!swipedItem}
            info={info}
            isPromoFromPromoSelling={isPromo}
            onClearSwipedItem={() => setSwipedItem(undefined)}
            onSwipeItem={setSwipedItem}
            shouldDisable={disabled || isPromo}
            swiped={!!swipedItem && keyExtractor(swipedItem) === keyExtractor(info.item)}
          />
        );
      }}
    />
  );
};
