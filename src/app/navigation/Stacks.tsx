import {memo, useEffect, useState} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {findRoute, type RouteState} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

import {Home} from './Home';
import {Preloader} from './Preloader';
import {RisingCard} from './RisingCard';
import {ScreenHost} from './ScreenHost';
import {WarmUp} from './WarmUp';
import {type Direction, slideSideways, TRANSITION_MS} from './cardAnimations';
import {screensNavOptions} from './options';
import {pressEscape} from './pressBack';
import {screenOf} from './screens';

interface Transition {
  direction: Direction;
  /** The former top route, if it has left the stack. It stays rendered until the transition ends. */
  removed?: RouteState;
}

const isRising = (name: RouteName) => Boolean(screensNavOptions[name]?.rising);

const transitionBetween = (before: RouteState[], after: RouteState[]): Transition | undefined => {
  const oldTop = before.at(-1)!;
  const top = after.at(-1)!;
  const removed = after.some(({key}) => key === oldTop.key) ? undefined : oldTop;
  if (before.some(({key}) => key === top.key)) return removed && {direction: 'exit', removed};
  // A reset replaces the whole main stack, which is no step forward.
  return top.name === 'MainStack' ? undefined : {direction: 'enter', removed};
};

/** The transition that is running since the top route last changed. A new one cuts the previous one short. */
const useStackTransition = (routes: RouteState[]) => {
  const reducedMotion = useReducedMotion();
  const [previous, setPrevious] = useState(routes);
  const [transition, setTransition] = useState<Transition>();

  useEffect(() => {
    if (!transition) return undefined;
    const timer = setTimeout(() => setTransition(undefined), TRANSITION_MS);
    return () => clearTimeout(timer);
  }, [transition]);

  if (routes !== previous) {
    setPrevious(routes);
    if (routes.at(-1)!.key !== previous.at(-1)!.key) {
      setTransition(reducedMotion ? undefined : transitionBetween(previous, routes));
    }
  }
  return transition;
};

/**
 * An entering card starts to move with the press, and its screen renders after that first frame. Rendering it in time
 * slices would take twice as long, and the browser moves the card without the main thread.
 */
const useHasScreen = (routeKey: string, isEntering: boolean) => {
  const [isPainted, setIsPainted] = useState(!isEntering);
  useEffect(() => {
    if (isPainted) return undefined;
    const frame = requestAnimationFrame(() => setTimeout(() => setIsPainted(true)));
    return () => cancelAnimationFrame(frame);
  }, [isPainted]);

  const isDue = isPainted || !isEntering;
  const isOpen = useSelector(({nav}) => Boolean(findRoute(nav, routeKey)));
  const [hasScreen, setHasScreen] = useState(isDue);
  // A screen that was closed before it could mount would find neither its route nor its parameters.
  if (isDue && isOpen && !hasScreen) setHasScreen(true);
  return hasScreen;
};

interface CardProps {
  name: RouteName;
  routeKey: string;
  /** Given for a card that is a stack itself. */
  routes?: RouteState[];
  /** Given while the card moves. */
  direction?: Direction;
  isOnTop: boolean;
  isCovered: boolean;
}

const Card = memo(function Card({name, routeKey, routes, direction, isOnTop, isCovered}: CardProps) {
  const hasScreen = useHasScreen(routeKey, direction === 'enter');
  const content = routes ? (
    <Stack routes={routes} />
  ) : (
    hasScreen && <ScreenHost component={name === 'Home' ? Home : screenOf(name)} name={name} routeKey={routeKey} />
  );

  return (
    <View aria-hidden={!isOnTop} style={[StyleSheet.absoluteFill, isCovered && styles.covered]}>
      {isRising(name) ? (
        <RisingCard direction={direction} name={name} routeKey={routeKey}>
          {content}
        </RisingCard>
      ) : (
        <View style={[StyleSheet.absoluteFill, direction && slideSideways[direction]]}>{content}</View>
      )}
    </View>
  );
});

/** Layers the routes' cards. Only the uppermost card moves. */
const Stack = ({routes}: {routes: RouteState[]}) => {
  const {direction, removed} = useStackTransition(routes) ?? {};
  const cards = [...routes];
  // A removed card slides away over the stack, or waits under the card that replaces it.
  if (removed) cards.splice(direction === 'exit' ? cards.length : -1, 0, removed);
  const moving = direction && cards.at(-1);
  const lowestVisible = cards.findLastIndex(card => card !== moving && !isRising(card.name));

  return cards.map((card, index) => (
    <Card
      key={card.key}
      direction={card === moving ? direction : undefined}
      isCovered={index < lowestVisible}
      isOnTop={card === routes.at(-1)}
      name={card.name}
      routeKey={card.key}
      routes={card.name === 'MainStack' ? card.state?.routes : undefined}
    />
  ));
};

const useEscapeKey = () => {
  const dispatch = useDispatch();
  useEffect(() => {
    const handleKey = ({key, repeat, isComposing, defaultPrevented}: KeyboardEvent) => {
      // An open dialog is what the key closes, and a held key closes one card only.
      if (key !== 'Escape' || repeat || isComposing || defaultPrevented || document.querySelector('dialog[open]'))
        return;
      dispatch(pressEscape());
    };
    window.addEventListener('keydown', handleKey);
    return () => window.removeEventListener('keydown', handleKey);
  }, [dispatch]);
};

/** Renders the two stacks of the `nav` slice without React Navigation, which would weigh on the first bundle. */
export const Stacks = () => {
  const routes = useSelector(({nav}) => nav.routes);
  useEscapeKey();
  return (
    <View style={styles.stacks}>
      <Stack routes={routes} />
      <Preloader>
        <WarmUp />
      </Preloader>
    </View>
  );
};

// React Native's types lack these CSS values.
const styles = StyleSheet.create({
  // With "hidden", focusing a field on a card that is still sliding in would scroll the whole stack.
  stacks: {flex: 1, overflow: 'clip'} as unknown as ViewStyle,
  covered: {visibility: 'hidden'} as ViewStyle,
});
