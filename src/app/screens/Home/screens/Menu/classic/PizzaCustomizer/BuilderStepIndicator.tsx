import {StyleSheet, View} from 'react-native';

import {StepIndicator} from '@/app/components/StepIndicator';
import {colors} from '@/app/styles';

import {strings} from '../../components/CustomPizza/texts';

interface Props {
  currentPosition: number;
  currentStepCompleted: boolean;
  labels?: string[];
  stepCount?: number;
}

const STEP_INDICATOR_LABELS = [strings.BASE(), strings.HALF(1), strings.HALF(2)];
const STEP_INDICATOR_STEPS = STEP_INDICATOR_LABELS.length;

const stepIndicatorStyles = {
  stepIndicatorSize: 25,
  currentStepIndicatorSize: 25,
  currentStepStrokeWidth: 0,
  separatorStrokeWidth: 2,
  finishedSeparatorColor: colors.oceanGreen,
  unfinishedSeparatorColor: colors.dustyGray,
  finishedStepIndicatorColor: colors.oceanGreen,
  unfinishedStepIndicatorColor: colors.alto,
  stepIndicatorLabelFontSize: 16,
  currentStepIndicatorLabelFontSize: 16,
  currentStepIndicatorLabelColor: colors.white,
  finishedStepIndicatorLabelColor: colors.white,
  unfinishedStepIndicatorLabelColor: colors.white,
  labelSize: 15,
  currentStepLabelColor: colors.tundora,
};

/** Floats over the top of the builder. A single step needs none. */
export const BuilderStepIndicator = ({
  labels = STEP_INDICATOR_LABELS,
  stepCount = STEP_INDICATOR_STEPS,
  ...progress
}: Props) =>
  stepCount > 1 && (
    <View style={styles.frame}>
      <StepIndicator {...progress} customStyles={stepIndicatorStyles} labels={labels} stepCount={stepCount} />
    </View>
  );

const styles = StyleSheet.create({
  frame: {
    position: 'absolute',
    zIndex: 1,
    elevation: 3,
    width: '100%',
    paddingTop: 8,
    paddingBottom: 5,
    paddingHorizontal: 60,
    backgroundColor: colors.translucentWildSand,
  },
});
