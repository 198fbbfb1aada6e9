import {useEffect, useRef} from 'react';
import {useStore} from 'react-redux';

import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useBackButton} from '@/platform/backButton';
import {useEscapeKey} from '@/platform/escapeKey';
import {setScreenName} from '@/platform/monitoring';
import nav from '@/store/nav/actions';
import {getCurrentRouteName} from '@/store/nav/model';
import type {RootState} from '@/store/types';

import {Stacks} from './Stacks';
import {StatusStrip} from './StatusStrip';
import {pressBack, pressEscape} from './pressBack';
import {useSurvey} from './useSurvey';

// Price buttons wait for a transition's end, which no animation reports when a screen closes.
const TRANSITION_MS = 400;

/** Listens to the store itself: one transition can end and the next begin between two renders. */
const useTransitionEnd = () => {
  const store = useStore<RootState>();
  const dispatch = useDispatch();
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const end = () => {
      timer = undefined;
      dispatch(nav.endTransition());
    };
    const watch = () => {
      if (store.getState().nav.isTransitioning) timer ??= setTimeout(end, TRANSITION_MS);
    };
    watch();
    const unsubscribe = store.subscribe(watch);
    return () => {
      unsubscribe();
      clearTimeout(timer);
    };
  }, [dispatch, store]);
};

/** The side effects of navigating. They have a component of their own, so that no screen re-renders for them. */
const NavigationEffects = () => {
  const dispatch = useDispatch();
  const routeName = useSelector(state => getCurrentRouteName(state.nav));
  // An open dialog handles the back button itself, but counts as a step so that the press doesn't leave the app.
  const stepsBack = useSelector(
    ({nav: {index, routes}, dialog}: RootState) => index + routes[0]!.state!.index + Number(dialog.dialogs.length > 0),
  );
  useBackButton(stepsBack, () => dispatch(pressBack()));
  useEscapeKey(() => dispatch(pressEscape()));
  useTransitionEnd();
  useSurvey();

  const reported = useRef(routeName);
  useEffect(() => {
    if (routeName && routeName !== reported.current) setScreenName(routeName);
    reported.current = routeName;
  }, [routeName]);

  return null;
};

/** Renders the navigation state of the `nav` slice. */
export const AppNavigator = () => (
  <>
    <Stacks />
    {/* After the stacks: Android asks the newest back handler first, and the navigation library adds one too. */}
    <NavigationEffects />
    <StatusStrip />
  </>
);
