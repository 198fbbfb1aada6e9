import {useEffect, useRef} from 'react';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useBackButton} from '@/platform/backButton';
import {setScreenName} from '@/platform/monitoring';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';
import type {RootState} from '@/store/types';

import {Stacks} from './Stacks';
import {StatusStrip} from './StatusStrip';

// A closing that no animation reports still ends: price buttons wait for it.
const TRANSITION_MS = 400;

/** What follows the customer's place without being seen. It stands apart, so that no screen is drawn again for it. */
const NavigationEffects = () => {
  const dispatch = useDispatch();
  const routeName = useSelector(state => getCurrentRouteName(state.nav));
  const isTransitioning = useSelector(state => state.nav.isTransitioning);
  // A dialog gets the press itself, but it keeps the app open too.
  const stepsBack = useSelector(
    ({nav: {index, routes}, dialog}: RootState) => index + routes[0]!.state!.index + Number(dialog.dialogs.length > 0),
  );
  useBackButton(stepsBack, () => dispatch(nav.back()));

  useEffect(() => {
    if (!isTransitioning) return undefined;
    const timer = setTimeout(() => dispatch(nav.endTransition()), TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [dispatch, isTransitioning]);

  const reported = useRef(routeName);
  useEffect(() => {
    if (routeName && routeName !== reported.current) setScreenName(routeName);
    reported.current = routeName;
  }, [routeName]);

  return null;
};

/** Draws the place that the `nav` slice holds. */
export const AppNavigator = () => (
  <>
    <NavigationEffects />
    <Stacks />
    <StatusStrip />
  </>
);
