import type {RefObject} from 'react';
import {StyleSheet, View} from 'react-native';

import {BaseModal} from '@/app/components/BaseModal';
import {type AnchorFrame, useAnchorFrame} from '@/app/components/BaseModal/useAnchorFrame';
import {colors} from '@/app/styles';

import {OPTION_HEIGHT, TooltipOption} from './TooltipOption';
import {INGREDIENT_QUANTITY, OPTIONS, type Portion, TOOLTIP_DIRECTIONS} from './constants';

const WIDTH = 124;
const ARROW_BASE = 16;
const ARROW_LENGTH = 12;
const RADIUS = 8;
const SIDE_MARGIN = 4;
/** Clears the status bar and the home indicator. */
const END_MARGIN = 48;

const clamp = (value: number, min: number, max: number) => Math.max(min, Math.min(value, max));

/** Beside the tile, towards the side of the screen that has more room, and never beyond the screen's edges. */
export const placeBubble = ({x, y, width, height, layer}: AnchorFrame, rows: number, touchX?: number) => {
  const bubbleHeight = rows * OPTION_HEIGHT;
  // A key press has no position.
  const pressedAt = touchX ? touchX - layer.x : x + width / 2;
  const placement = pressedAt < layer.width / 2 ? TOOLTIP_DIRECTIONS.RIGHT : TOOLTIP_DIRECTIONS.LEFT;
  const left = placement === TOOLTIP_DIRECTIONS.RIGHT ? x + width + ARROW_LENGTH : x - ARROW_LENGTH - WIDTH;
  const middle = y + height / 2;
  const top = clamp(middle - bubbleHeight / 2, END_MARGIN, layer.height - END_MARGIN - bubbleHeight);
  return {
    placement,
    bubble: {top, left: clamp(left, SIDE_MARGIN, layer.width - SIDE_MARGIN - WIDTH)},
    arrow: {top: clamp(middle - top - ARROW_BASE / 2, RADIUS, bubbleHeight - RADIUS - ARROW_BASE)},
  };
};

interface Props {
  /** The ingredient's. */
  name: string;
  tile: RefObject<View | null>;
  /** Where the tile was pressed, from the window's left edge. */
  touchX?: number;
  selectedOption: Portion;
  /** Leaves out the double portion. */
  isSingleOnly: boolean;
  onChoose: (portion: Portion) => void;
  onClose: () => void;
}

/** Asks for a half, the whole pizza or a double portion. */
export const PortionTooltip = ({name, tile, touchX, selectedOption, isSingleOnly, onChoose, onClose}: Props) => {
  const {layer, measure, frame} = useAnchorFrame(tile);
  const options = OPTIONS.filter(({quantity}) => !isSingleOnly || quantity === INGREDIENT_QUANTITY.one);
  const place = frame && placeBubble(frame, options.length, touchX);

  return (
    <BaseModal accessibilityLabel={name} closeOnOverlayPress onRequestClose={onClose}>
      <View onLayout={measure} ref={layer} style={StyleSheet.absoluteFill}>
        <View role="radiogroup" style={[styles.bubble, place?.bubble ?? styles.unplaced]}>
          {place && <View style={[styles.arrow, styles[place.placement], place.arrow]} />}
          {options.map(option => (
            <TooltipOption key={option.title} onPress={onChoose} option={option} selectedOption={selectedOption} />
          ))}
        </View>
      </View>
    </BaseModal>
  );
};

const styles = StyleSheet.create({
  bubble: {position: 'absolute', width: WIDTH, borderRadius: RADIUS, backgroundColor: colors.white},
  unplaced: {opacity: 0},
  arrow: {
    position: 'absolute',
    borderTopWidth: ARROW_BASE / 2,
    borderBottomWidth: ARROW_BASE / 2,
    borderTopColor: colors.transparent,
    borderBottomColor: colors.transparent,
  },
  right: {left: -ARROW_LENGTH, borderRightWidth: ARROW_LENGTH, borderRightColor: colors.white},
  left: {right: -ARROW_LENGTH, borderLeftWidth: ARROW_LENGTH, borderLeftColor: colors.white},
});
