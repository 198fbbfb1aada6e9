import {StyleSheet} from 'react-native';

import {colors, typography} from '@/app/styles';
import {IS_SMALL_DEVICE} from '@/config/device';

export const PLACEHOLDER_COLOR = colors.grey300;
export const COLOR_ACTIVE = colors.pepperoncini700;
export const BORDER_COLOR_INACTIVE = colors.grey50;
export const COLOR_INACTIVE = colors.grey300;
export const COLOR_ERROR = colors.error500;

const HEIGHT = 53;
const MULTILINE_HEIGHT = 106;
const MULTILINE_INPUT_HEIGHT = 80;

const {lineHeight: _lineHeight, ...inputFont} = typography.xsBody;

export const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    height: HEIGHT,
    marginTop: 5,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  multilineBox: {height: MULTILINE_HEIGHT},
  // Overlays the box, so that a thicker border doesn't shift the text.
  border: {...StyleSheet.absoluteFill, borderRadius: 5, pointerEvents: 'none'},
  // As high as the box, so that the label rests in its middle and a press beside the letters reaches the input.
  label: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 4,
    right: 4,
    alignItems: 'flex-start',
    justifyContent: 'center',
    pointerEvents: 'none',
    // Covers the browser's autofill background.
    zIndex: 1,
  },
  labelBesideIcon: {left: 35},
  labelText: {paddingHorizontal: 5, lineHeight: 18, backgroundColor: colors.white},
  icon: {marginRight: 10},
  input: {
    ...inputFont,
    flex: 1,
    minWidth: 0,
    height: '100%',
    padding: 0,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  value: {...inputFont, flex: 1},
  multilineInput: {paddingVertical: (MULTILINE_HEIGHT - MULTILINE_INPUT_HEIGHT) / 2, textAlignVertical: 'top'},
  // Space for an error, which grows with a long one instead of overlapping the next field.
  below: {flexDirection: 'row', minHeight: IS_SMALL_DEVICE ? 12 : 26, paddingTop: 2},
  success: {color: colors.success500, fontSize: 13},
});
