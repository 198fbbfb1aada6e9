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
import {menuSectionsSelector} from '@/store/menu/selectors';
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

/**
 * Acts on a link's parameters once the menu has loaded and has the focus. They stay on the route, and a reload acts on
 * them again only if the menu keeps the focus throughout, so that nothing opens over the checkout.
 */
export const useMenuLink = ({queryParams, status, onSection}: Options) => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const hasPizzas = useSelector(state =>
    menuSectionsSelector(state).some(({identifier}) => identifier === IDENTIFIER.PIZZA),
  );
  const due = useRef<'first' | 'again' | null>(null);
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

  useEffect(() => {
    due.current = 'first';
    return () => clearTimeout(timer.current);
  }, [queryParams]);

  useEffect(() => {
    if (status === 'loading') due.current ??= 'again';
  }, [status]);

  useEffect(() => {
    if (!isFocused && due.current === 'again') due.current = null;
    if (!queryParams || !due.current || !isFocused || status !== 'loaded') return;
    due.current = null;
    handle(queryParams);
  }, [isFocused, queryParams, status]);
};
