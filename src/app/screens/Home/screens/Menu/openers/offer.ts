import {storeChoiceSelector} from '@/store/delivery/selectors';
import {showFailureMessage} from '@/store/failure';
import {missingLevelSelector} from '@/store/loyalties/selectors';
import {findPromotionById} from '@/store/menu/lookups';
import {getOfferById} from '@/store/offer/service';
import type {Promotion} from '@/store/offer/types';
import {shouldShowOrderBuilder} from '@/store/settings/flags';
import type {Thunk} from '@/store/types';

import {offerItemByLoyaltyVariants} from '../components/OfferMenuItem/levels';
import {strings} from '../texts';

export const INITIAL_STEP = 0;

/** Starts filling an offer; of a grouped promotion, its selected variant. One for a higher loyalty level stays closed. */
export const openOffer =
  ({
    id,
    name,
    variants,
    selectedPromotionVariantId = id,
  }: Pick<Promotion, 'id' | 'name' | 'variants' | 'selectedPromotionVariantId'>): Thunk =>
  (dispatch, getState, {nav}) => {
    const state = getState();
    const missingLevel = missingLevelSelector(state, findPromotionById(state.offer.promotions, id));
    if (missingLevel !== undefined) {
      const levelText = offerItemByLoyaltyVariants[missingLevel]?.levelText();
      return dispatch(showFailureMessage(levelText && strings.RESERVED_OFFER(levelText)));
    }
    const offerId = variants?.length ? selectedPromotionVariantId : id;
    getOfferById.prefetch({...storeChoiceSelector(state), offerId});
    const route = shouldShowOrderBuilder() ? 'OrderBuilder' : 'MakeYourOfferStep';
    dispatch(nav.navigate(route, {currentStep: INITIAL_STEP, offerId, title: name}));
  };
