import {useEffect, useEffectEvent, useRef} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {strings as home} from '@/config/texts/home';
import auth from '@/store/auth/actions';
import type {DeepLinkParams} from '@/store/auth/types';
import {showFailureMessage} from '@/store/failure';
import {findPromotionById} from '@/store/menu/lookups';
import {IDENTIFIER} from '@/store/menu/sections';
import {isMenuWithoutStoreSelector, menuSectionsSelector} from '@/store/menu/selectors';
import type {Thunk} from '@/store/types';

import {openOffer} from './openers';
import type {MenuStatus} from './useMenuLoad';

const SCROLL_TO_SECTION_TIMEOUT = 200;

const navigateToPromo =
  (id: number): Thunk =>
  (dispatch, getState) => {
    const promotion = findPromotionById(getState().offer.promotions, id);
    dispatch(promotion ? openOffer({id, name: promotion.name}) : showFailureMessage(home.PROMO_DOES_NOT_EXIST()));
  };

interface Options {
  queryParams?: DeepLinkParams | null;
  status: MenuStatus;
  onSection: (identifier: string) => void;
}

/** Acts on a link's parameters once the menu of a store has loaded and has the focus. They stay on the route. */
export const useMenuLink = ({queryParams, status, onSection}: Options) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const isWithoutStore = useSelector(isMenuWithoutStoreSelector);
  const hasPizzas = useSelector(state =>
    menuSectionsSelector(state).some(({identifier}) => identifier === IDENTIFIER.PIZZA),
  );
  // A refresh of the menu must not act on them again.
  const handled = useRef<DeepLinkParams>(undefined);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  const handle = useEffectEvent(({goToPizzas, promoId, menuableId}: DeepLinkParams) => {
    // Whoever signs in later comes back to a menu without it.
    dispatch(auth.setDeepLinkParams(null));
    if (goToPizzas) {
      if (hasPizzas) timer.current = setTimeout(() => onSection(IDENTIFIER.PIZZA), SCROLL_TO_SECTION_TIMEOUT);
    } else if (promoId) {
      dispatch(navigateToPromo(parseInt(String(menuableId || promoId), 10)));
    }
  });

  useEffect(() => () => clearTimeout(timer.current), [queryParams]);

  const isReady = isFocused && status === 'loaded' && !isWithoutStore;
  useEffect(() => {
    if (!isReady || !queryParams || handled.current === queryParams) return;
    handled.current = queryParams;
    handle(queryParams);
  }, [isReady, queryParams]);
};
