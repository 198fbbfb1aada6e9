import {findPromotionById} from '@/store/menu/lookups';
import {isMenuItem} from '@/store/menu/sections';
import type {Banner, MenuItem} from '@/store/menu/types';
import type {Promotion} from '@/store/offer/types';
import type {RootState, Thunk} from '@/store/types';
import {isByHalvesCategory, isMakeYourPizzaCategory, isOffer, isVariant, offerTypes} from '@/utils/products';

import {openCreatePizza, openHalfPizza, openOffer, openProduct, requireAddress} from './openers';

/** What a banner advertises. Offers, pizzas and other products are numbered separately, so the type decides where to look. */
export const findBannerTarget = ({menu, offer}: RootState, banner: Banner): MenuItem | Promotion | undefined => {
  const {bannerableType: type, bannerableId, bannerable} = banner;
  if (!bannerableId || !type || type === offerTypes.RULE) return undefined;
  if (isOffer(type)) return findPromotionById(offer.promotions, bannerableId);

  const productId = isVariant(type) ? bannerable?.productId : bannerableId;
  const productType = type.replace('Variant', '');
  return menu.menuList.find(({menuableId, menuableType}) => menuableId === productId && menuableType === productType);
};

/** Unlike a card, a banner isn't remembered while the customer enters an address. */
export const openBanner =
  (banner: Banner): Thunk =>
  (dispatch, getState) => {
    if (!dispatch(requireAddress())) return;
    const target = findBannerTarget(getState(), banner);
    if (!target) return;

    if (!isMenuItem(target)) dispatch(openOffer({id: target.id, name: target.name}));
    else if (isMakeYourPizzaCategory(target.menuable.category)) dispatch(openCreatePizza());
    else if (isByHalvesCategory(target.menuable.category)) dispatch(openHalfPizza());
    else dispatch(openProduct(target));
  };
