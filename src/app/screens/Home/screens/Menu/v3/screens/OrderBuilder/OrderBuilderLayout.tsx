import {StyleSheet, View} from 'react-native';

import {Announcement} from '@/app/components/Announcement';
import {BottomInset} from '@/app/components/BottomInset';
import {Text} from '@/app/components/Text';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {strings as menuStrings} from '@/app/screens/Home/screens/Menu/texts';
import {colors, spacingTokens} from '@/app/styles';
import {useDoublePressGuard} from '@/app/useDoublePressGuard';
import {IS_SMALL_DEVICE} from '@/config/device';
import {strings} from '@/config/texts/app';
import type {Step, StepProduct} from '@/store/offer/selectors';

import {StepProducts} from './components/StepProducts';
import {StepTabBar} from './components/StepTabBar';

interface Props {
  steps: readonly Step[];
  currentStep: number;
  stepProducts: readonly StepProduct[];
  /** Absent after a failed price request. */
  price?: number;
  isPricing: boolean;
  /** The products can be seen, but not yet chosen. */
  isLoading: boolean;
  isDisabled: boolean;
  wasRemovedOnMonitor: boolean;
  onPressStep: (index: number) => void;
  onPressProduct: (index: number) => void;
  onContinue: () => void;
}

export const OrderBuilderLayout = ({
  steps,
  currentStep,
  stepProducts,
  price,
  isPricing,
  isLoading,
  isDisabled,
  wasRemovedOnMonitor,
  onPressStep,
  onPressProduct,
  onContinue,
}: Props) => {
  const activeStep = steps[currentStep];
  const isRequiredStep = !activeStep?.isComplete && !activeStep?.optionalStep;

  // The button stays in place, so a double press would skip a step that is filled or optional.
  const {guard, guardProps} = useDoublePressGuard();
  const goOn = () => {
    guard();
    onContinue();
  };

  return (
    <BottomInset style={styles.screen}>
      <StepTabBar handleStep={onPressStep} steps={steps} wasRemovedOnMonitor={wasRemovedOnMonitor} />
      <Announcement onlyChanges>{activeStep?.name}</Announcement>
      <View aria-live="polite" style={styles.heading}>
        {activeStep && (
          <View style={styles.titleRow}>
            <Text mHeading style={styles.title} textProps={{role: 'heading'}}>
              {activeStep.name}
            </Text>
            {steps.length > 1 && <Text xsLabel grey300>{`${currentStep + 1}/${steps.length}`}</Text>}
          </View>
        )}
        {isRequiredStep && (
          <Text xxsBody error>
            {strings.CHOOSE_AN_OPTION()}
          </Text>
        )}
      </View>
      <StepProducts
        isLoading={isLoading}
        step={currentStep}
        stepProducts={stepProducts}
        title={activeStep?.name}
        onPress={onPressProduct}
      />
      <View {...guardProps}>
        <TotalPriceButton
          disabled={isDisabled}
          hideDelta={price === undefined}
          loading={isPricing}
          onPress={goOn}
          style={styles.button}
          title={currentStep === steps.length - 1 ? menuStrings.FINALIZE() : menuStrings.CONTINUE()}
          total={price}
        />
      </View>
    </BottomInset>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1, backgroundColor: colors.white},
  // As high without the hint as with it, so that the list doesn't jump when a choice is made.
  heading: {minHeight: 52, paddingHorizontal: SPACING_MD, paddingBottom: SPACING_XS},
  titleRow: {flexDirection: 'row', alignItems: 'baseline', gap: SPACING_XS},
  title: {flex: 1, lineHeight: 26},
  button: {marginHorizontal: SPACING_MD, marginTop: 10, marginBottom: IS_SMALL_DEVICE ? 10 : 25},
});
