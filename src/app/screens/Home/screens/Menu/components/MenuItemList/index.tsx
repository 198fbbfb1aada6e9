import {useMemo} from 'react';

import {openCreatePizza, openHalfPizza, requireAddress} from '@/app/screens/Home/screens/Menu/openers';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {WINDOW_HEIGHT} from '@/config/device';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import type {MenuSection} from '@/store/menu/types';
import {shouldShowCompactCards, shouldShowLoyalty, shouldShowOrderBuilder} from '@/store/settings/flags';
import {isPizza, pizzaCategories} from '@/utils/products';

import {OfferMenuItem} from '../OfferMenuItem';
import {ProductMenuItem} from '../ProductMenuItem';
import {COMPACT_CARD_HEIGHT} from '../ProductMenuItem/CompactItemCard';

import {BatchedList, type BatchedListProps} from './BatchedList';
import {MenuSectionHeader} from './MenuSectionHeader';
import {OfferItem} from './components/OfferItem';
import {handleSortItems, isLoyaltyOffer, isOfferItem, type SectionItem} from './sorting';

interface Props extends BatchedListProps {
  /** Without its hidden items: see `findSection`. */
  section: MenuSection;
}

/** The least that a card with its image on top takes up. */
const LARGE_CARD_HEIGHT = 280;

/** Roughly what the header, the tabs and the tab bar take from the window. */
const BARS_HEIGHT = 200;

const NO_ITEMS: SectionItem[] = [];

const keyExtractor = (item: SectionItem) =>
  isOfferItem(item) ? `${item.offerType}${item.id}` : `${item.menuableId}${item.menuableType}${item.id}`;

const renderCard = (item: SectionItem) =>
  isOfferItem(item) ? <OfferMenuItem item={item} /> : <ProductMenuItem item={item} />;

const renderClassicCard = (item: SectionItem) =>
  isOfferItem(item) ? <OfferItem item={item} /> : <ProductMenuItem item={item} />;

/**
 * One section of the menu. It is the scrolling list itself, so that it can render cards as the customer nears them:
 * don't put it in a scroll view, and pass it the list's props (`refreshControl`, `contentContainerStyle`).
 */
export const MenuItemList = ({
  section: {
    identifier,
    title,
    data: [items = NO_ITEMS],
  },
  ...listProps
}: Props) => {
  const dispatch = useDispatch();
  const showLoyalty = useFlag(shouldShowLoyalty);
  const showOrderBuilder = useFlag(shouldShowOrderBuilder);
  const showCompactCards = useFlag(shouldShowCompactCards);
  const hidesLoyaltyOffers = !useSelector(isLoggedUserSelector) && showOrderBuilder;

  // Cards that render nothing are left out, or they would use up the first batch.
  const cards = useMemo(
    () => handleSortItems(items, showLoyalty).filter(item => !(hidesLoyaltyOffers && isLoyaltyOffer(item))),
    [items, showLoyalty, hidesLoyaltyOffers],
  );

  const [first] = items;
  const product = first && !isOfferItem(first) ? first : undefined;
  const isCompact = product && (showCompactCards || !isPizza(product.menuableType));

  const handleCreatePizza = () => {
    if (dispatch(requireAddress({menuable: {category: pizzaCategories.MAKE_YOUR_PIZZA}}))) dispatch(openCreatePizza());
  };

  const handleCreatePizzaByHalves = () => {
    if (dispatch(requireAddress({menuable: {category: pizzaCategories.BY_HALVES}}))) dispatch(openHalfPizza());
  };

  return (
    <BatchedList
      header={
        <MenuSectionHeader
          category={product?.menuable.category}
          identifier={identifier}
          title={title}
          onCreatePizza={handleCreatePizza}
          onCreatePizzaByHalves={handleCreatePizzaByHalves}
        />
      }
      items={cards}
      initialCount={Math.ceil((WINDOW_HEIGHT - BARS_HEIGHT) / (isCompact ? COMPACT_CARD_HEIGHT : LARGE_CARD_HEIGHT))}
      keyExtractor={keyExtractor}
      renderItem={showOrderBuilder ? renderCard : renderClassicCard}
      {...listProps}
    />
  );
};
