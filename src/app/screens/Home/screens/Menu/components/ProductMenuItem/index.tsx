import {memo, useReducer} from 'react';

import {openProduct, requireAddress} from '@/app/screens/Home/screens/Menu/openers';
import {getDefaultVariantWithPrice} from '@/app/screens/Home/screens/Menu/products';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {useWaiting} from '@/app/useWaiting';
import {alcoholMessageSelector, passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import cartActions from '@/store/cart/actions';
import {isPricingSelector} from '@/store/cart/selectors';
import type {PromotedProduct} from '@/store/cart/types';
import type {MenuItem} from '@/store/menu/types';
import {shouldShowCompactCards} from '@/store/settings/flags';
import {isPizza} from '@/utils/products';

import {CompactItemCard} from './CompactItemCard';
import {CrossSellingItemCard} from './CrossSellingItemCard';
import {LargeItemCard} from './LargeItemCard';
import {discountTextSelector, isFreeProductSelector, quantitySelector} from './selectors';
import type {ProductCardProps} from './types';

type Props = {item: MenuItem; isCrossSelling?: false} | {item: PromotedProduct; isCrossSelling: true};

const PizzaItemCard = ({menuItem, ...props}: ProductCardProps & {menuItem: MenuItem}) => {
  const discountText = useSelector(state => discountTextSelector(state, menuItem));
  return useFlag(shouldShowCompactCards) ? (
    <CompactItemCard {...props} isPizza discountText={discountText} />
  ) : (
    <LargeItemCard {...props} discountText={discountText} />
  );
};

const MenuProduct = ({item}: {item: MenuItem}) => {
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
};

const CrossSellingProduct = ({item}: {item: PromotedProduct}) => {
  const dispatch = useDispatch();
  const isSelected = useSelector(state => quantitySelector(state, item) !== 0);
  const isPricing = useWaiting(isPricingSelector);

  const add = () => {
    if (dispatch(requireAddress(item)) && dispatch(passAlcoholGate(item.menuable)))
      dispatch(cartActions.addItemToCart(item));
  };

  return (
    <CrossSellingItemCard
      buttonText={getDefaultVariantWithPrice(item)}
      crossSellingDiscount={item.discount}
      crossSellingItemName={item.crossSellingItem.product_name || item.crossSellingItem.name}
      disabled={isPricing}
      isSelected={isSelected}
      item={item.menuable}
      onPress={add}
    />
  );
};

/** A product's card. In the menu a press opens the product; in a cross-selling list it adds it to the cart at once. */
export const ProductMenuItem = memo(({item, isCrossSelling}: Props) =>
  isCrossSelling ? <CrossSellingProduct item={item} /> : <MenuProduct item={item} />,
);
ProductMenuItem.displayName = 'ProductMenuItem';
