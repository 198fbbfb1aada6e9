import {memo, useReducer} from 'react';

import {openProduct, requireAddress} from '@/app/screens/Home/screens/Menu/openers';
import {getDefaultVariantWithPrice} from '@/app/screens/Home/screens/Menu/products';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {alcoholMessageSelector} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import type {MenuItem} from '@/store/menu/types';
import {shouldShowCompactCards} from '@/store/settings/flags';
import {isPizza} from '@/utils/products';

import {CompactItemCard} from './CompactItemCard';
import {LargeItemCard} from './LargeItemCard';
import {discountTextSelector, isFreeProductSelector, quantitySelector} from './selectors';
import type {ProductCardProps} from './types';

const PizzaItemCard = ({menuItem, ...props}: ProductCardProps & {menuItem: MenuItem}) => {
  const discountText = useSelector(state => discountTextSelector(state, menuItem));
  return useFlag(shouldShowCompactCards) ? (
    <CompactItemCard {...props} isPizza discountText={discountText} />
  ) : (
    <LargeItemCard {...props} discountText={discountText} />
  );
};

/** A product's card in the menu. A press opens the product. */
export const ProductMenuItem = memo(function ProductMenuItem({item}: {item: MenuItem}) {
  const dispatch = useDispatch();
  const size = useSelector(({settings}) => settings.settings.defaultPizzaVariantSize);
  const crust = useSelector(({settings}) => settings.settings.defaultPizzaVariantCrust);
  const quantity = useSelector(state => quantitySelector(state, item));
  const isFreeProduct = useSelector(state => isFreeProductSelector(state, item));
  const alcoholMessage = useSelector(state => alcoholMessageSelector(state, item));
  const [, rereadClock] = useReducer((count: number) => count + 1, 0);

  const card: ProductCardProps = {
    item: item.menuable,
    buttonText: isFreeProduct ? strings.FREE().toUpperCase() : getDefaultVariantWithPrice(item, size, crust),
    quantity,
    alcoholMessage,
    onPress: () => {
      // The hours may have ended since the last render; the card then shows why nothing opens.
      if (item.menuable.isAlcohol) rereadClock();
      if (dispatch(requireAddress(item))) dispatch(openProduct(item));
    },
  };

  return isPizza(item.menuableType) ? (
    <PizzaItemCard {...card} menuItem={item} />
  ) : (
    <CompactItemCard {...card} isPizza={false} />
  );
});
