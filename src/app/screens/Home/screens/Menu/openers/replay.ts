import {missingItemsTypes} from '@/store/cart/missingItemsTypes';
import type {CartItem} from '@/store/cart/types';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {findEntryOfLine, findPromotionById} from '@/store/menu/lookups';
import {isHidden} from '@/store/menu/sections';
import type {MenuItem} from '@/store/menu/types';
import type {Promotion} from '@/store/offer/types';
import type {Thunk} from '@/store/types';
import {isByHalvesCategory, isMakeYourPizzaCategory} from '@/utils/products';

import {openOffer} from './offer';
import {openCreatePizza, openHalfPizza} from './pizza';
import {openProduct} from './product';

const showMissing =
  (item: CartItem): Thunk =>
  (dispatch, _getState, {dialog}) => {
    const request = {missingItems: [{...item, quantity: 1}], cartItems: [], type: missingItemsTypes.REPEAT_ORDER};
    dispatch(dialog.showDialog(getDialog(dialogNames.MISSING_ITEMS)(request)));
  };

const reopenOffer =
  ({id, name, offerType}: Promotion): Thunk =>
  (dispatch, getState) => {
    const promotion = findPromotionById(getState().offer.promotions, id);
    dispatch(promotion ? openOffer(promotion) : showMissing({offerId: id, offerType, name}));
  };

const reopenProduct =
  ({menuableId, menuableType, menuable}: MenuItem): Thunk =>
  (dispatch, getState) => {
    const item = findEntryOfLine({menuableId, menuableType}, getState().menu.menuList);
    if (!item || isHidden(item)) dispatch(showMissing({menuableId, menuableType, name: menuable.name}));
    else dispatch(openProduct(item));
  };

/** Opens, once, what the customer chose before there was an address, as the current store sells it. */
export const handleSelectedMenuItemEffect =
  (): Thunk =>
  (dispatch, getState, {menu}) => {
    const choice = getState().menu.selectedMenuItem;
    if (!choice) return;

    if (!('menuable' in choice)) dispatch(reopenOffer(choice));
    else if (isMakeYourPizzaCategory(choice.menuable.category)) dispatch(openCreatePizza());
    else if (isByHalvesCategory(choice.menuable.category)) dispatch(openHalfPizza());
    else if ('menuableId' in choice) dispatch(reopenProduct(choice));
    dispatch(menu.cleanSelectedMenuItem());
  };
