import {useMemo} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {type AnalyticsEvent, EVENTS} from '@/store/analytics/events';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';
import {offerTypes} from '@/utils/products';

interface ShownOffer {
  name: string;
  position: number;
  offerType: string;
}

type ChosenOffer = ShownOffer & {variant: string};

const logOnRoute =
  (build: (currentRoute: string) => AnalyticsEvent): Thunk =>
  (dispatch, getState, {analytics}) => {
    const route = getCurrentRouteName(getState().nav) ?? '';
    dispatch(analytics.logEvent(build(route === 'Menu' ? 'Home' : route)));
  };

const onRoute = (offer: ChosenOffer, currentRoute: string) => ({
  ...offer,
  currentRoute,
  type: currentRoute === 'Promotions' ? offerTypes.PROMOTION : offer.offerType,
});

/** Reports what the customer sees and presses in a list of offers. */
export const useMenuAnalytics = () => {
  const dispatch = useDispatch();
  return useMemo(
    () => ({
      activeItemEvent: (item: ShownOffer & {itemType: string}) =>
        dispatch(logOnRoute(currentRoute => EVENTS.ACTIVE_ITEM({...item, currentRoute}))),
      offerPressEvent: (offer: ChosenOffer) => dispatch(logOnRoute(route => EVENTS.PRESS_OFFER(onRoute(offer, route)))),
      offerVariantChangeEvent: (offer: ChosenOffer) =>
        dispatch(logOnRoute(route => EVENTS.CHANGE_OFFER_VARIANT(onRoute(offer, route)))),
    }),
    [dispatch],
  );
};
