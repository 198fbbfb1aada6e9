import {type ReactNode, useEffect, useEffectEvent, useState} from 'react';
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  Platform,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import {useReducedMotion} from './animations/useReducedMotion';

interface Props {
  collapsed?: boolean;
  /** Whether open content grows from nothing when it first appears. */
  shouldAnimate?: boolean;
  /** Called when collapsing ends, even if expanding interrupted it. */
  collapseCallback?: () => void;
  expandCallback?: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const DURATION_MS = 500;
const EASING = Easing.bezier(0.15, 0, 0.25, 1);

/** Opens and closes its content. It measures the content itself, and leaves open content to grow and shrink freely. */
export const Collapsible = ({
  collapsed = false,
  shouldAnimate = true,
  collapseCallback,
  expandCallback,
  style,
  children,
}: Props) => {
  const reducedMotion = useReducedMotion();
  const [height] = useState(() => new Animated.Value(0));
  const [fullHeight, setFullHeight] = useState<number>();
  const [isMoving, setMoving] = useState(false);
  const [wasCollapsed, setWasCollapsed] = useState(collapsed);

  const isMeasured = fullHeight !== undefined;

  if (wasCollapsed !== collapsed) {
    setWasCollapsed(collapsed);
    // Content without height has nothing to animate.
    setMoving(!!fullHeight);
  }

  const handleLayout = ({nativeEvent}: LayoutChangeEvent) => {
    const measured = nativeEvent.layout.height;
    if (!isMeasured) {
      setFullHeight(measured);
      if (collapsed) return;
      if (shouldAnimate) setMoving(measured > 0);
      else height.setValue(measured);
    } else if (!collapsed && !isMoving) {
      setFullHeight(measured);
      height.setValue(measured);
    }
  };

  const end = useEffectEvent((hasClosed: boolean, finished: boolean) => {
    if (hasClosed) collapseCallback?.();
    else expandCallback?.();
    // An interrupted animation leaves the height to the one that replaced it.
    if (finished) setMoving(false);
  });

  const move = useEffectEvent(() => {
    const animation = Animated.timing(height, {
      toValue: collapsed ? 0 : (fullHeight ?? 0),
      duration: reducedMotion ? 0 : DURATION_MS,
      easing: EASING,
      useNativeDriver: false,
    });
    animation.start(({finished}) => end(collapsed, finished));
  });

  useEffect(() => {
    if (isMoving) move();
  }, [isMoving, collapsed]);

  const isHeld = isMeasured && (collapsed || isMoving);
  const isClosed = collapsed && !isMoving;

  return (
    <View style={!isMeasured && (collapsed || shouldAnimate) && styles.measuring}>
      <Animated.View
        aria-hidden={isClosed}
        onLayout={handleLayout}
        style={[isHeld && {height}, styles.container, isClosed && styles.closed, style]}
      >
        {children}
      </Animated.View>
    </View>
  );
};

const styles = StyleSheet.create({
  // Lets the content keep its natural size without taking up space in the layout yet.
  // A phone would squeeze it into any parent that doesn't scroll.
  measuring: {height: 0, overflow: Platform.OS === 'web' ? 'hidden' : 'scroll'},
  container: {overflow: 'hidden'},
  // Keeps keyboard focus out in a browser; phones ignore this style and don't need it.
  closed: {visibility: 'hidden'} as ViewStyle,
});
