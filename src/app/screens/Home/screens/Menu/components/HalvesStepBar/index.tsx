import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {strings} from '../CustomPizza/texts';

import {HalvesStepBarItem} from './HalvesStepBarItem';

export const STEPS = [strings.BASE(), strings.HALF(1), strings.HALF(2)];

interface Props {
  currentStep?: number;
  currentStepCompleted?: boolean;
  onPress?: (step: number) => void;
}

/** The steps of a half-and-half pizza. Only earlier steps can be pressed. */
export const HalvesStepBar = memo(function HalvesStepBar({
  currentStep = 0,
  currentStepCompleted = false,
  onPress,
}: Props) {
  return (
    <View role="tablist" style={styles.bar}>
      {STEPS.map((label, step) => (
        <HalvesStepBarItem
          isActive={step === currentStep}
          isComplete={step < currentStep || (step === currentStep && currentStepCompleted)}
          isFirstStep={step === 0}
          isLastStep={step === STEPS.length - 1}
          key={label}
          label={label}
          onPress={() => onPress?.(step)}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  bar: {flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 6},
});
