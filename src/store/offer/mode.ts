import {findRouteByName} from '../nav/model';
import {shouldShowOrderBuilder} from '../settings/flags';
import type {RootState} from '../types';

/**
 * Whether the offer is being filled in the order builder rather than in the classic steps. The open screen decides,
 * since the promotions tab and the lines under a menu's card open theirs whatever the flag says.
 */
export const usesOrderBuilder = ({nav}: RootState): boolean =>
  !findRouteByName(nav, 'MakeYourOfferStep') &&
  (Boolean(findRouteByName(nav, 'OrderBuilder')) || shouldShowOrderBuilder());
