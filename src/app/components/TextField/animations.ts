import {Animated, Easing} from 'react-native';

const FOCUS_DURATION = 80;
const BLUR_DURATION = 60;

const RAISED_OFFSET = -26;
const RAISED_MULTILINE_OFFSET = -52;
const FONT_SIZE = 14;
const RAISED_FONT_SIZE = 12;

/** The moving parts of a field's look. The two colours go from 0, inactive, to 1, active. */
export const createFieldAnimation = () => ({
  labelOffset: new Animated.Value(0),
  labelFontSize: new Animated.Value(FONT_SIZE),
  labelColor: new Animated.Value(0),
  borderWidth: new Animated.Value(1),
  borderColor: new Animated.Value(0),
});

export type FieldAnimation = ReturnType<typeof createFieldAnimation>;

// Sizes and colours can't be animated off the script thread.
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

/** A field that stands for a button and has a value: a raised label, without the look of having the focus. */
export const animateButtonWithValue = (field: FieldAnimation) => {
  raiseLabel(field, false, BLUR_DURATION);
  deactivate(field);
};
