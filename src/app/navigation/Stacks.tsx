import {memo, useDeferredValue, useEffect, useState} from 'react';
import {StyleSheet, View, type ViewStyle} from 'react-native';

import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import type {RouteState} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';

import {Home} from './Home';
import {ScreenHost} from './ScreenHost';
import {screensNavOptions} from './options';
import {screenOf} from './screens';

const MOVE_MS = 180;

type Move = 'coming' | 'going';

const isRising = (name: RouteName) => Boolean(screensNavOptions[name]?.rising);

interface CardProps {
  name: RouteName;
  routeKey: string;
  /** Of a card that is a stack itself. */
  routes?: RouteState[];
  move?: Move;
  isOnTop: boolean;
  isCovered: boolean;
}

const Card = memo(function Card({name, routeKey, routes, move, isOnTop, isCovered}: CardProps) {
  const rises = isRising(name);
  // The card sets off with the press, and its screen is drawn on the way.
  const hasScreen = useDeferredValue(true, move !== 'coming');
  return (
    <View aria-hidden={!isOnTop} style={[styles.layer, isCovered && styles.covered]}>
      {rises && <View style={[styles.layer, styles.shade, move && fading[move]]} />}
      <View style={[styles.layer, move && (rises ? rising : sliding)[move]]}>
        {routes ? (
          <Stack routes={routes} />
        ) : (
          hasScreen && (
            <ScreenHost component={name === 'Home' ? Home : screenOf(name)} name={name} routeKey={routeKey} />
          )
        )}
      </View>
    </View>
  );
});

/** Lays screens over one another. Only the topmost moves: it comes, or it stays drawn while it goes. */
const Stack = ({routes}: {routes: RouteState[]}) => {
  const isStill = useReducedMotion();
  const [settled, setSettled] = useState(routes);
  const top = routes.at(-1)!;
  const oldTop = settled.at(-1)!;
  const isNew = !settled.some(({key}) => key === top.key);
  const gone = routes.some(({key}) => key === oldTop.key) ? [] : [oldTop];
  const moves = top.key !== oldTop.key && !isStill && !(isNew && top.name === 'MainStack');
  if (!moves && settled !== routes) setSettled(routes);

  useEffect(() => {
    if (!moves) return undefined;
    const timer = setTimeout(() => setSettled(routes), MOVE_MS);
    return () => clearTimeout(timer);
  }, [moves, routes]);

  const cards = isNew ? [...routes.slice(0, -1), ...gone, top] : [...routes, ...gone];
  const moving = moves ? cards.at(-1) : undefined;
  const floor = cards.findLastIndex(card => card !== moving && !isRising(card.name));
  return cards.map((card, index) => (
    <Card
      key={card.key}
      isCovered={index < floor}
      isOnTop={card === top}
      move={card !== moving ? undefined : isNew ? 'coming' : 'going'}
      name={card.name}
      routeKey={card.key}
      routes={card.name === 'MainStack' ? card.state?.routes : undefined}
    />
  ));
};

/** Draws the two stacks of the `nav` slice. The browser moves the cards by itself, however busy the page is. */
export const Stacks = () => (
  <View style={styles.stacks}>
    <Stack routes={useSelector(({nav}) => nav.routes)} />
  </View>
);

const movesFrom = (away: object) => {
  const move = (keyframes: object) =>
    ({
      animationKeyframes: keyframes,
      animationDuration: `${MOVE_MS}ms`,
      animationTimingFunction: 'cubic-bezier(0.33, 1, 0.68, 1)',
      animationFillMode: 'both',
    }) as ViewStyle;
  return StyleSheet.create({coming: move({from: away}), going: move({to: away})});
};

const sliding = movesFrom({transform: 'translateX(100%)'});
const rising = movesFrom({transform: 'translateY(100%)'});
const fading = movesFrom({opacity: 0});

const styles = StyleSheet.create({
  stacks: {flex: 1, overflow: 'clip'} as unknown as ViewStyle,
  layer: {...StyleSheet.absoluteFill},
  covered: {visibility: 'hidden'} as ViewStyle,
  shade: {backgroundColor: colors.black, opacity: 0.5},
});
