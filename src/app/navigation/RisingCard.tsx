import type {ReactNode} from 'react';
import {type GestureResponderEvent, StyleSheet, View, type ViewStyle} from 'react-native';
import {useStore} from 'react-redux';

import {useSwipeDown} from '@/app/components/animations/swipeDown';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import nav from '@/store/nav/actions';
import {findRoute} from '@/store/nav/model';
import type {RouteName} from '@/store/nav/routes';
import type {RootState} from '@/store/types';

import {type Direction, fade, slideVertically} from './cardAnimations';
import {screensNavOptions} from './options';

// React Navigation's default, which phones use until the card has measured its content.
const DEFAULT_RESPONSE_DISTANCE = 135;

const isInScrolledContent = (element: Element | null): boolean =>
  element !== null && (element.scrollTop > 0 || isInScrolledContent(element.parentElement));

const canStartSwipe = ({nativeEvent: {pageY, target}}: GestureResponderEvent, responseDistance: unknown) => {
  // In a browser the target is the DOM element.
  const element = target as unknown as Element;
  const limit = typeof responseDistance === 'number' ? responseDistance : DEFAULT_RESPONSE_DISTANCE;
  return pageY <= limit && !isInScrolledContent(element) && !element.closest('dialog');
};

interface Props {
  name: RouteName;
  routeKey: string;
  direction?: Direction;
  children: ReactNode;
}

/** The browser's card that rises over a dimmed screen. A swipe down from near the top of the window closes it. */
export const RisingCard = ({name, routeKey, direction, children}: Props) => {
  const {getState} = useStore<RootState>();
  const dispatch = useDispatch();
  const {panHandlers, swipeStyle} = useSwipeDown(
    event => canStartSwipe(event, findRoute(getState().nav, routeKey)?.params?.gestureResponseDistance),
    () => dispatch(nav.closed([routeKey])),
  );
  const isSwipeable = screensNavOptions[name]?.gesture !== false;

  return (
    <>
      <View style={[StyleSheet.absoluteFill, styles.backdrop, direction && fade[direction]]} />
      <View
        {...(isSwipeable && panHandlers)}
        style={[
          StyleSheet.absoluteFill,
          isSwipeable && [styles.swipeable, swipeStyle],
          direction && slideVertically[direction],
        ]}
      >
        {children}
      </View>
    </>
  );
};

const styles = StyleSheet.create({
  backdrop: {backgroundColor: colors.black, opacity: 0.5},
  // The browser leaves a swipe to us wherever nothing scrolls.
  swipeable: {touchAction: 'pinch-zoom'} as ViewStyle,
});
