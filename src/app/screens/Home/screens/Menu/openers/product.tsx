import type {ComponentProps} from 'react';

import {ItemTitleWithTags} from '@/app/components/ItemTitleWithTags';
import {prefetchImage} from '@/app/components/Picture/RemoteImage';
import {lazyComponent} from '@/app/components/lazyComponent';
import {passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {SHOW_SIZE_PRICE_INSTEAD_DELTA} from '@/config/country';
import {EVENTS} from '@/store/analytics/events';
import {serializeItemForViewItem} from '@/store/analytics/serializers';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {MenuItem} from '@/store/menu/types';
import {getCurrentRouteName} from '@/store/nav/model';
import {getPizza} from '@/store/pizza/service';
import type {Thunk} from '@/store/types';
import {isPizza} from '@/utils/products';

import {type FormattedVariant, formatVariants} from '../products';

import {openPizzaDetail} from './pizza';

const ProductDetail = lazyComponent(() => import('../components/ProductDetail'));

/** Loads the product detail ahead of the first press. */
export const loadProductDetail = ProductDetail.load;

/** A product with nothing to choose is reported twice, first in its non-configurable form. */
const logViewItem =
  (item: MenuItem, variants: FormattedVariant[]): Thunk =>
  (dispatch, _getState, {analytics}) => {
    const log = (view: Parameters<typeof serializeItemForViewItem>[0]) =>
      dispatch(analytics.logEvent(EVENTS.VIEW_ITEM(serializeItemForViewItem(view))));

    if (!isPizza(item.menuableType) && (!item.variants || variants.length === 1)) {
      log({item, variants: item.selectedVariantId ? variants : [], nonConfigurableItem: true});
    }
    log({item, variants});
  };

/** The parameters of the `Modal` route that shows a product other than a pizza. */
export const getProductCard = (item: MenuItem, onAdd?: ComponentProps<typeof ProductDetail>['onPress']) => {
  const {name = '', isAlcohol, foodType} = item.menuable;
  return {
    content: <ProductDetail item={item} onPress={onAdd} variants={formatVariants(item)} />,
    wrapperModalProps: {
      accessibilityLabel: name,
      titleComponent: <ItemTitleWithTags tags={foodType} title={isAlcohol ? '' : name} />,
      shouldShowClose: true,
      // The detail has a close button of its own.
      shouldShowHeader: false,
    },
  };
};

/** Opens the pizza builder or the product detail, if the alcohol gate allows it. */
export const openProduct =
  (item: MenuItem): Thunk =>
  (dispatch, getState, {cart, nav}) => {
    // A second press can arrive before the card covers the menu.
    if (getCurrentRouteName(getState().nav) === 'Modal') return;
    if (!dispatch(passAlcoholGate(item.menuable))) return;

    dispatch(logViewItem(item, formatVariants(item)));
    if (isPizza(item.menuableType)) {
      // The card needs the recipe when it mounts, which is after its first frame.
      getPizza.prefetch({id: item.menuableId, storeId: getState().delivery.selectedStore?.id});
      const image = getLargeProductImage(item.menuable.pictures);
      if (image) prefetchImage(image.uri);
      dispatch(
        openPizzaDetail(item.menuable.name ?? '', {
          menuableId: item.menuableId,
          showSizePriceInsteadDelta: SHOW_SIZE_PRICE_INSTEAD_DELTA,
          showAddRemoveItemCartButton: true,
          addsToCart: true,
        }),
      );
      return;
    }
    const card = getProductCard(item, choice => dispatch(cart.addItemToCart(choice)));
    dispatch(nav.navigate('Modal', card));
  };
