import {storeChoiceSelector} from '@/store/delivery/selectors';
import {getOfferById} from '@/store/offer/service';
import type {Promotion} from '@/store/offer/types';
import {shouldShowOrderBuilder} from '@/store/settings/flags';
import type {Thunk} from '@/store/types';

export const INITIAL_STEP = 0;

/** Starts filling an offer; of a grouped promotion, its selected variant. */
export const openOffer =
  ({
    id,
    name,
    variants,
    selectedPromotionVariantId = id,
  }: Pick<Promotion, 'id' | 'name' | 'variants' | 'selectedPromotionVariantId'>): Thunk =>
  (dispatch, getState, {nav}) => {
    const offerId = variants?.length ? selectedPromotionVariantId : id;
    getOfferById.prefetch({...storeChoiceSelector(getState()), offerId});
    const route = shouldShowOrderBuilder() ? 'OrderBuilder' : 'MakeYourOfferStep';
    dispatch(nav.navigate(route, {currentStep: INITIAL_STEP, offerId, title: name}));
  };
