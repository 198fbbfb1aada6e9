import {createElement, memo} from 'react';
import {type LayoutRectangle, StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens} from '@/app/styles';
import {getStepCategoryName} from '@/utils/products';
import Tick from '@drawings/tick.svg';

import {getStepCategoryImage} from './icons';

const ICON_SIZE = 24;
const CHECK_SIZE = 16;

interface Props {
  index: number;
  /** What a screen reader says when the category has no label. */
  name?: string;
  category?: string;
  isSelected: boolean;
  isActive: boolean;
  isComplete: boolean;
  /** Another step has to be filled again first. */
  isLocked: boolean;
  onLayout: (index: number, layout: LayoutRectangle) => void;
  onPress: (index: number) => void;
}

export const StepTab = memo(function StepTab(props: Props) {
  const {index, name, category, isSelected, isActive, isComplete, isLocked, onLayout, onPress} = props;
  const label = getStepCategoryName(category);

  return (
    <View style={isLocked && styles.locked} onLayout={({nativeEvent}) => onLayout(index, nativeEvent.layout)}>
      <Touchable
        accessibilityLabel={[label ?? name, isComplete && accessibleNames.stepComplete].filter(Boolean).join(', ')}
        accessibilityRole="tab"
        aria-selected={isSelected}
        disabled={!isActive || isLocked}
        style={[styles.card, isComplete && styles.complete, isSelected && styles.selected]}
        onPress={() => onPress(index)}
      >
        {createElement(getStepCategoryImage(category, isActive), {size: ICON_SIZE})}
        {!!label && (
          <Text xxsLabel style={[!isActive && styles.inactiveLabel, isSelected && styles.selectedLabel]}>
            {label}
          </Text>
        )}
        {isComplete && (
          <View style={styles.check}>
            <Tick color={colors.white} size={9} />
          </View>
        )}
      </Touchable>
    </View>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    minHeight: 44,
    paddingHorizontal: spacingTokens.SPACING_XS,
    borderWidth: 2,
    borderRadius: 10,
    borderColor: colors.lightGray,
  },
  complete: {borderColor: colors.success500},
  selected: {borderColor: colors.success500, backgroundColor: colors.success50},
  locked: {opacity: 0.4},
  inactiveLabel: {color: colors.silver},
  selectedLabel: {color: colors.success500},
  check: {
    position: 'absolute',
    top: -CHECK_SIZE / 2,
    right: -CHECK_SIZE / 2,
    width: CHECK_SIZE,
    height: CHECK_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHECK_SIZE / 2,
    backgroundColor: colors.success500,
  },
});
