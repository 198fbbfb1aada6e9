import {StyleSheet} from 'react-native';

import {colors} from '@/app/styles';

export const STEP_STATUS = {CURRENT: 'current', FINISHED: 'finished', UNFINISHED: 'unfinished'} as const;

export type StepStatus = (typeof STEP_STATUS)[keyof typeof STEP_STATUS];

/** The indicator's default styles, which the caller's override. */
export const defaultStyles = {
  stepIndicatorSize: 30,
  currentStepIndicatorSize: 40,
  separatorStrokeWidth: 3,
  // Zero means the width above.
  unfinishedSeparatorStrokeWidth: 0,
  finishedSeparatorStrokeWidth: 0,
  unfinishedSeparatorColor: colors.success500 as string,
  finishedSeparatorColor: colors.oceanGreen as string,
  currentStepIndicatorColor: colors.tundora as string,
  finishedStepIndicatorColor: colors.oceanGreen as string,
  unfinishedStepIndicatorColor: colors.success500 as string,
  currentStepStrokeWidth: 5,
  stepStrokeWidth: 0,
  currentStepStrokeColor: colors.oceanGreen as string,
  finishedStepStrokeColor: colors.oceanGreen as string,
  unfinishedStepStrokeColor: colors.oceanGreen as string,
  currentStepIndicatorLabelFontSize: 15,
  stepIndicatorLabelFontSize: 15,
  currentStepIndicatorLabelColor: colors.black as string,
  finishedStepIndicatorLabelColor: colors.white as string,
  unfinishedStepIndicatorLabelColor: colors.white as string,
  labelSize: 13,
  currentStepLabelColor: colors.oceanGreen as string,
};

export type StepStyles = typeof defaultStyles;

/** The circle of a step and the number in it. */
export const getStepStyle = (status: StepStatus, customStyles: StepStyles) => {
  const isCurrent = status === STEP_STATUS.CURRENT;
  return {
    circle: {
      width: customStyles.stepIndicatorSize,
      height: customStyles.stepIndicatorSize,
      borderRadius: customStyles.stepIndicatorSize / 2,
      backgroundColor: customStyles[`${status}StepIndicatorColor`],
      borderWidth: isCurrent ? customStyles.currentStepStrokeWidth : customStyles.stepStrokeWidth,
      borderColor: customStyles[`${status}StepStrokeColor`],
    },
    number: {
      fontSize: isCurrent ? customStyles.currentStepIndicatorLabelFontSize : customStyles.stepIndicatorLabelFontSize,
      color: customStyles[`${status}StepIndicatorLabelColor`],
    },
  };
};

interface BarProps {
  stepCount: number;
  currentPosition: number;
}

interface BarState {
  /** Of the row of circles, once it's laid out. */
  width: number;
  height: number;
  progressBarSize: number;
  customStyles: StepStyles;
}

const barPlace = (stepCount: number, {width, height, customStyles}: BarState) => ({
  position: 'absolute' as const,
  top: (height - customStyles.separatorStrokeWidth) / 2,
  left: width / (2 * stepCount),
});

/** From the centre of the first circle to that of the last. */
export const getProgressBarBackgroundStyle = ({stepCount}: BarProps, state: BarState) => ({
  ...barPlace(stepCount, state),
  right: state.width / (2 * stepCount),
  height: state.customStyles.unfinishedSeparatorStrokeWidth || state.customStyles.separatorStrokeWidth,
  backgroundColor: state.customStyles.unfinishedSeparatorColor,
});

/** From the centre of the first circle to that of the current one. */
export const getProgressBarStyle = ({stepCount, currentPosition}: BarProps, state: BarState) => ({
  ...barPlace(stepCount, state),
  width: (state.progressBarSize / (stepCount - 1)) * currentPosition,
  height: state.customStyles.finishedSeparatorStrokeWidth || state.customStyles.separatorStrokeWidth,
  backgroundColor: state.customStyles.finishedSeparatorColor,
});

export const styles = StyleSheet.create({
  // In front of the bars.
  steps: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around', zIndex: 1},
  circle: {alignItems: 'center', justifyContent: 'center'},
  label: {marginTop: 20, marginBottom: 10, textAlign: 'center'},
});
