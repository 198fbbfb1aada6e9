import type {Thunk} from '../types';

import {clearTarget, onOfferLoaded} from './values';

/** Counts the offers opened and closed. A load whose number has passed is no longer wanted. */
let visit = 0;

export const discardOffer = (): Thunk => dispatch => {
  dispatch(clearTarget('currentOffer'));
  dispatch(clearTarget('selectedOfferItems'));
  dispatch(clearTarget('declinedSteps'));
};

/** Discards the offer being filled and what was chosen for it, also if it is still loading. */
export const clearOffers = (): Thunk => (dispatch, getState) => {
  visit += 1;
  dispatch(discardOffer());
  if (getState().offer.currentOfferLoading) dispatch(onOfferLoaded());
};

/** Returns a function that tells whether an offer has been opened or closed since. */
export const watchVisit = () => {
  const own = visit;
  return () => own !== visit;
};

export const beginVisit = () => {
  visit += 1;
  return watchVisit();
};
