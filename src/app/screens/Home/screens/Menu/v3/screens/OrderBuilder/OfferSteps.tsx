import {memo, useCallback} from 'react';

import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {stepProductsSelector, stepsSelector, withKnownOffer} from '@/store/offer/selectors';
import type {LoadedOffer} from '@/store/offer/types';
import type {RootState} from '@/store/types';

import {OrderBuilderLayout} from './OrderBuilderLayout';
import {handleContinue, handleProduct, handleStep} from './flow';
import {canContinue} from './steps';

interface Props {
  currentStep: number;
  /** Shown while the offer is loading. Nothing can be chosen from it. */
  known?: LoadedOffer;
  wasRemovedOnMonitor: boolean;
}

const select = (state: RootState, currentStep: number) => ({
  ...stepsSelector(state, {currentStep}),
  stepProducts: stepProductsSelector(state, {currentStep}),
  // The last price was for other choices.
  price: state.offer.priceError ? undefined : Math.max(state.offer.currentOffer.price ?? 0, state.offer.price),
  isPricing: state.offer.priceLoading,
});

/** The steps of the open offer. */
export const OfferSteps = memo(function OfferSteps({currentStep, known, wasRemovedOnMonitor}: Props) {
  const dispatch = useDispatch();
  const {steps, activeStep, stepsCompleted, stepProducts, ...pricing} = useSelectorWhileOpen(state =>
    select(known ? withKnownOffer(state, known) : state, currentStep),
  );

  const pressStep = useCallback((index: number) => void dispatch(handleStep(index)), [dispatch]);
  const pressProduct = useCallback((index: number) => void dispatch(handleProduct(index)), [dispatch]);

  return (
    <OrderBuilderLayout
      {...pricing}
      currentStep={currentStep}
      isLoading={Boolean(known)}
      isDisabled={!canContinue(activeStep, currentStep === steps.length - 1, stepsCompleted)}
      onContinue={() => dispatch(handleContinue())}
      onPressProduct={pressProduct}
      onPressStep={pressStep}
      stepProducts={stepProducts}
      steps={steps}
      wasRemovedOnMonitor={wasRemovedOnMonitor}
    />
  );
});
