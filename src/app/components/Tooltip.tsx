import type {ReactNode, RefObject} from 'react';
import {StyleSheet, View} from 'react-native';

import {colors} from '@/app/styles';

import {BaseModal} from './BaseModal';
import {useAnchorFrame} from './BaseModal/useAnchorFrame';
import {Touchable} from './Touchable';

interface Props {
  /** What the tooltip points at. */
  anchor: RefObject<View | null>;
  accessibilityLabel: string;
  visible: boolean;
  onClose: () => void;
  /** A dark bubble for a message, which doesn't dim the screen. */
  dark?: boolean;
  /** Of the dark bubble, which is centred on the anchor as far as the screen allows. */
  width?: number;
  children: ReactNode;
}

const MARGIN = 10;
const ARROW_WIDTH = 16;
const ARROW_HEIGHT = 12;
/** Keeps whatever sits on the anchor's top edge visible. */
const GAP = 18;
/** An anchor nearer to the window's top has its tooltip below. */
const ROOM_ABOVE = 130;

/** A panel that points at an element, and closes on a press outside it. */
export const Tooltip = ({anchor, accessibilityLabel, visible, onClose, dark, width, children}: Props) => {
  const {layer, measure, frame} = useAnchorFrame(anchor);
  const bubbleWidth = width ?? (frame ? frame.layer.width - 2 * MARGIN : 0);
  const place = frame && {
    top: frame.y + frame.height,
    bottom: frame.layer.height - frame.y + (dark ? 0 : GAP),
    left: Math.max(
      MARGIN,
      Math.min(frame.x + (frame.width - bubbleWidth) / 2, frame.layer.width - MARGIN - bubbleWidth),
    ),
    arrow: frame.x + (frame.width - ARROW_WIDTH) / 2,
  };
  const isBelow = !!place && place.top < ROOM_ABOVE;
  const color = dark ? colors.translucentDarkBlack : colors.wildSand;

  return (
    <BaseModal
      accessibilityLabel={accessibilityLabel}
      closeOnOverlayPress
      containerStyle={[styles.backdrop, dark && styles.clear]}
      onRequestClose={onClose}
      visible={visible}
    >
      <View onLayout={measure} ref={layer} style={styles.layer}>
        {place && (
          <View style={[styles.tooltip, isBelow ? {top: place.top} : {bottom: place.bottom}]}>
            {isBelow && (
              <View style={[styles.arrow, styles.arrowUp, {marginLeft: place.arrow, borderBottomColor: color}]} />
            )}
            {dark ? (
              // A screen reader can't press outside it.
              <Touchable
                activeOpacity={1}
                onPress={onClose}
                style={[styles.bubble, {width: bubbleWidth, marginLeft: place.left, backgroundColor: color}]}
              >
                {children}
              </Touchable>
            ) : (
              <View style={[styles.panel, {backgroundColor: color}]}>{children}</View>
            )}
            {!isBelow && (
              <View style={[styles.arrow, styles.arrowDown, {marginLeft: place.arrow, borderTopColor: color}]} />
            )}
          </View>
        )}
      </View>
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  backdrop: {alignItems: 'stretch', justifyContent: 'flex-start', backgroundColor: colors.moreTranslucentBlack},
  clear: {backgroundColor: colors.transparent},
  layer: {flex: 1},
  tooltip: {position: 'absolute', left: 0, right: 0},
  panel: {
    marginLeft: 12,
    marginRight: 8,
    paddingVertical: 20,
    paddingHorizontal: 10,
  },
  bubble: {padding: 10, borderRadius: 8},
  arrow: {
    width: 0,
    borderLeftWidth: ARROW_WIDTH / 2,
    borderRightWidth: ARROW_WIDTH / 2,
    borderLeftColor: colors.transparent,
    borderRightColor: colors.transparent,
  },
  arrowUp: {borderBottomWidth: ARROW_HEIGHT},
  arrowDown: {borderTopWidth: ARROW_HEIGHT},
});
