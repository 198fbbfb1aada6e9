import {actionsOf} from '../actionsOf';
import type {PlainAction, RootState} from '../types';

import {actions} from './actionTypes';

export const {clear, fetching, set, update} = actionsOf<RootState['offer']>();

export const clearTarget = (target: 'currentOffer' | 'selectedOfferItems' | 'declinedSteps' | 'price'): PlainAction =>
  clear(actions.CLEAR_TARGET, target);

export const onOfferLoaded = (): PlainAction => update(actions.OFFER_LOADED);
