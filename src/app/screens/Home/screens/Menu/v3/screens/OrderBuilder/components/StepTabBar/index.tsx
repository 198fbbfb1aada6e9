import {useCallback, useEffect, useRef} from 'react';
import {type LayoutRectangle, ScrollView, StyleSheet, View} from 'react-native';

import {accessibleNames} from '@/app/components/accessibleNames';
import {useReducedMotion} from '@/app/components/animations/useReducedMotion';
import {spacingTokens} from '@/app/styles';
import type {Step} from '@/store/offer/selectors';
import {offerSteps} from '@/utils/products';

import {StepTab} from './StepTab';

// Enough of the previous tab stays in sight to show that the bar scrolls, and to press it.
const PREVIOUS_TAB_WIDTH = 56;

interface Props {
  steps: readonly Step[];
  wasRemovedOnMonitor: boolean;
  handleStep: (index: number) => void;
}

/** One tab per step, kept scrolled to the selected one. */
export const StepTabBar = ({steps, wasRemovedOnMonitor, handleStep}: Props) => {
  const bar = useRef<ScrollView>(null);
  const positions = useRef<number[]>([]);
  const animated = !useReducedMotion();
  const selected = steps.findIndex(({isSelected}) => isSelected);

  const savePosition = useCallback((index: number, {x}: LayoutRectangle) => {
    positions.current[index] = x;
  }, []);

  useEffect(() => {
    // Scrolling right away would force a layout before the frame's own.
    const frame = requestAnimationFrame(() => {
      const x = positions.current[selected];
      if (x !== undefined) bar.current?.scrollTo({x: Math.max(0, x - PREVIOUS_TAB_WIDTH), animated});
    });
    return () => cancelAnimationFrame(frame);
  }, [animated, selected, steps]);

  return (
    <ScrollView ref={bar} bounces={false} horizontal showsHorizontalScrollIndicator={false} style={styles.bar}>
      <View aria-label={accessibleNames.steps} role="tablist" style={styles.row}>
        {steps.map((step, index) => (
          <StepTab
            key={step.id}
            category={step.optionalStep ? offerSteps.OPTIONAL_STEP : step.category}
            index={index}
            isActive={step.isActive}
            isComplete={step.isComplete}
            isLocked={step.isComplete && wasRemovedOnMonitor}
            isSelected={step.isSelected}
            name={step.name}
            onLayout={savePosition}
            onPress={handleStep}
          />
        ))}
      </View>
    </ScrollView>
  );
};

const {SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  bar: {flexGrow: 0, flexShrink: 0},
  row: {flexDirection: 'row', gap: SPACING_SM, paddingHorizontal: SPACING_MD, paddingVertical: SPACING_SM},
});
