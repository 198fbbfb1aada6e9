import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

interface Props {
  label: string;
  isFirstStep: boolean;
  isLastStep: boolean;
  isActive: boolean;
  isComplete: boolean;
  onPress: () => void;
}

export const HalvesStepBarItem = ({label, isFirstStep, isLastStep, isActive, isComplete, onPress}: Props) => {
  const isReached = isActive || isComplete;
  const color = isReached ? colors.basil500 : colors.basil50;

  return (
    <Touchable
      accessibilityRole="tab"
      aria-selected={isActive}
      disabled={!isReached}
      onPress={onPress}
      style={styles.step}
    >
      <View style={styles.track}>
        <View style={[styles.segment, {backgroundColor: color}, isFirstStep && styles.first]} />
        <View style={[styles.circle, {backgroundColor: color}]}>
          {isComplete ? <Icon color={colors.white} name="checkmark-sharp" size={16} /> : <View style={styles.hole} />}
        </View>
        <View style={[styles.segment, {backgroundColor: color}, isLastStep && styles.last]} />
      </View>
      <Text xxsBody xxsBodyBold={isActive} basil500={isActive} center>
        {label}
      </Text>
    </Touchable>
  );
};

const CIRCLE = 24;
const LINE = 5;

const styles = StyleSheet.create({
  step: {flex: 1, rowGap: 4},
  track: {flexDirection: 'row', alignItems: 'center'},
  segment: {flex: 1, height: LINE},
  first: {borderTopLeftRadius: LINE, borderBottomLeftRadius: LINE},
  last: {borderTopRightRadius: LINE, borderBottomRightRadius: LINE},
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    // Covers the gaps between the round edge and the segments' square ends.
    marginHorizontal: -1,
    borderRadius: CIRCLE / 2,
  },
  hole: {width: CIRCLE - 2 * LINE, height: CIRCLE - 2 * LINE, borderRadius: CIRCLE / 2, backgroundColor: colors.white},
});
