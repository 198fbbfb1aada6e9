// Only the classic builders use this: see docs/guide.md.

import {useState} from 'react';
import {type LayoutChangeEvent, View} from 'react-native';

import {CustomText} from '../CustomText';

import {
  defaultStyles,
  getProgressBarBackgroundStyle,
  getProgressBarStyle,
  getStepStyle,
  STEP_STATUS,
  type StepStatus,
  type StepStyles,
  styles,
} from './styles';

export {getProgressBarBackgroundStyle, getProgressBarStyle, getStepStyle, STEP_STATUS} from './styles';

interface Props {
  /** At least 2. */
  stepCount: number;
  currentPosition?: number;
  currentStepCompleted: boolean;
  labels?: string[];
  customStyles?: Partial<StepStyles>;
}

/** Numbered circles on a bar that is filled up to the current step, with that step's label below. */
export const StepIndicator = ({stepCount, currentPosition = 0, currentStepCompleted, labels, customStyles}: Props) => {
  const [look] = useState<StepStyles>(() => ({...defaultStyles, ...customStyles}));
  const [{width, height}, setRow] = useState({width: 0, height: 0});
  const [progressBarSize, setProgressBarSize] = useState(0);

  const setSize = ({nativeEvent: {layout}}: LayoutChangeEvent) => setRow({width: layout.width, height: layout.height});
  const handleLayout = ({nativeEvent: {layout}}: LayoutChangeEvent) => setProgressBarSize(layout.width);

  const getStepStatus = (position: number): StepStatus => {
    if (position > currentPosition) return STEP_STATUS.UNFINISHED;
    return position < currentPosition || currentStepCompleted ? STEP_STATUS.FINISHED : STEP_STATUS.CURRENT;
  };

  const bar = {stepCount, currentPosition};
  const state = {width, height, progressBarSize, customStyles: look};
  const label = labels?.[currentPosition];

  return (
    <View>
      <View
        accessible
        role="progressbar"
        aria-label={label}
        aria-valuemin={1}
        aria-valuemax={stepCount}
        aria-valuenow={currentPosition + 1}
        aria-valuetext={`${currentPosition + 1}/${stepCount}`}
        style={[styles.steps, {height: look.currentStepIndicatorSize}]}
        onLayout={setSize}
      >
        {Array.from({length: stepCount}, (_, position) => {
          const step = getStepStyle(getStepStatus(position), look);
          return (
            <View key={position} style={[styles.circle, step.circle]}>
              <CustomText style={step.number}>{position + 1}</CustomText>
            </View>
          );
        })}
      </View>
      {width > 0 && (
        <>
          <View style={getProgressBarBackgroundStyle(bar, state)} onLayout={handleLayout} />
          <View style={getProgressBarStyle(bar, state)} />
        </>
      )}
      {Boolean(label) && (
        <CustomText style={[styles.label, {fontSize: look.labelSize, color: look.currentStepLabelColor}]}>
          {label}
        </CustomText>
      )}
    </View>
  );
};
