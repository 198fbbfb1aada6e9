import {useContext} from 'react';
import {shallowEqual} from 'react-redux';

import {useSelector} from '@/app/useSelector';
import {findRoute} from '@/store/nav/model';
import type {RootState} from '@/store/types';

import {ScreenKey} from './screenNavigation';

const isOpen = ({nav}: RootState, key: string) => !key || Boolean(findRoute(nav, key));

/**
 * Whether this component's screen is still in the navigation, shown or covered. It is false while it slides away.
 * A dialog belongs to no screen, and counts as open.
 */
export const useIsOpen = (): boolean => {
  const key = useContext(ScreenKey);
  return useSelector(state => isOpen(state, key));
};

/**
 * Selects a record of values, compared one by one. They stay as they are once the screen has been closed, so it doesn't
 * empty while it slides away when the screen beneath resets its state.
 */
export const useSelectorWhileOpen = <Values extends object>(select: (state: RootState) => Values): Values => {
  const key = useContext(ScreenKey);
  return useSelector(
    state => ({isOpen: isOpen(state, key), values: select(state)}),
    (last, next) => !next.isOpen || shallowEqual(last.values, next.values),
  ).values;
};
