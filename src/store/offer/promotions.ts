import {storeChoiceSelector} from '../delivery/selectors';
import type {StoreChoice} from '../delivery/types';
import {isForFormerMenu} from '../menu/selectors';
import type {FetchingAction, PlainAction} from '../types';

import {actions} from './actionTypes';
import {normalizePromotions} from './normalisers';
import * as offersService from './service';
import type {Promotion, RawPromotion} from './types';
import {fetching, set, update} from './values';

const replacePromotions = (promotions: Promotion[]): PlainAction => set(actions.CONFIRM_PROMOTIONS, promotions);

/** Loads the promotions of the selected store and dispatch method. */
const getPromotions = (): FetchingAction<StoreChoice, RawPromotion[]> =>
  fetching({
    type: actions.GET_PROMOTIONS,
    service: offersService.getPromotions,
    latest: true,
    isStale: isForFormerMenu,
    payload: storeChoiceSelector,
    successSelector: ({data}) => normalizePromotions(data ?? []),
  });

const changePromotionVariant = (promotionId: number, variantId: number): PlainAction => {
  const element = {keyTarget: 'id', key: promotionId, arrayTarget: 'selectedPromotionVariantId'};
  return {...update(actions.CHANGE_PROMOTION_VARIANT, variantId), ...element};
};

export default {getPromotions, replacePromotions, changePromotionVariant};
