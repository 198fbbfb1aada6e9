import {Animated, Easing} from 'react-native';

import {BORDER_COLOR_INACTIVE, COLOR_ACTIVE, COLOR_ERROR, COLOR_INACTIVE} from './styles';

const FOCUS_DURATION = 80;
const BLUR_DURATION = 60;

const RAISED_OFFSET = -26;
const RAISED_MULTILINE_OFFSET = -52;
const FONT_SIZE = 14;
const RAISED_FONT_SIZE = 12;

/** A field's animated values. The two colours go from 0, inactive, to 1, active. */
const createValues = () => ({
  labelOffset: new Animated.Value(0),
  labelFontSize: new Animated.Value(FONT_SIZE),
  labelColor: new Animated.Value(0),
  borderWidth: new Animated.Value(1),
  borderColor: new Animated.Value(0),
});

type FieldAnimation = ReturnType<typeof createValues>;

// Sizes and colours can't be animated with the native driver.
export const animateObjectToValue = (object: Animated.Value, toValue: number, duration: number) =>
  Animated.timing(object, {toValue, duration, easing: Easing.ease, useNativeDriver: false}).start();

export const interpolateObjectValue = <Output extends number | string>(
  object: Animated.Value,
  inputRange: number[],
  outputRange: Output[],
  extrapolate: 'clamp' | 'extend' | 'identity' = 'clamp',
) => object.interpolate({inputRange, outputRange: outputRange as number[] | string[], extrapolate});

const raiseLabel = (field: FieldAnimation, multiline: boolean, duration: number) => {
  animateObjectToValue(field.labelOffset, multiline ? RAISED_MULTILINE_OFFSET : RAISED_OFFSET, duration);
  animateObjectToValue(field.labelFontSize, RAISED_FONT_SIZE, duration);
};

const deactivate = (field: FieldAnimation) => {
  animateObjectToValue(field.borderWidth, 1, BLUR_DURATION);
  animateObjectToValue(field.borderColor, 0, BLUR_DURATION);
  animateObjectToValue(field.labelColor, 0, BLUR_DURATION);
};

export const animatationOnFocus = (field: FieldAnimation, multiline: boolean) => {
  raiseLabel(field, multiline, FOCUS_DURATION);
  animateObjectToValue(field.borderWidth, 2, FOCUS_DURATION);
  animateObjectToValue(field.borderColor, 1, FOCUS_DURATION);
  animateObjectToValue(field.labelColor, 1, FOCUS_DURATION);
};

export const animatationOnBlur = (field: FieldAnimation, lowersLabel: boolean) => {
  if (lowersLabel) {
    animateObjectToValue(field.labelOffset, 0, BLUR_DURATION);
    animateObjectToValue(field.labelFontSize, FONT_SIZE, BLUR_DURATION);
  }
  deactivate(field);
};

/** A field that acts as a button and has a value: a raised label, without the focused style. */
export const animateButtonWithValue = (field: FieldAnimation) => {
  raiseLabel(field, false, BLUR_DURATION);
  deactivate(field);
};

const createColors = (progress: Animated.Value, inactive: string) => ({
  valid: interpolateObjectValue(progress, [0, 1], [inactive, COLOR_ACTIVE]),
  // Interpolated although constant: an animated value that no style uses stops, leaving the colour halfway.
  invalid: interpolateObjectValue(progress, [0, 1], [COLOR_ERROR, COLOR_ERROR]),
});

/** What a field animates, with the styles that follow it. */
export const createAnimatedStyles = () => {
  const values = createValues();
  return {
    values,
    borderColors: createColors(values.borderColor, BORDER_COLOR_INACTIVE),
    labelColors: createColors(values.labelColor, COLOR_INACTIVE),
    // A raised label sits above the field's icon.
    labelShift: interpolateObjectValue(values.labelOffset, [-35, 0], [-35, 0]),
  };
};
