import {useCallback} from 'react';

import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {stepProductsSelector, stepsSelector} from '@/store/offer/selectors';

import {OrderBuilderLayout} from './OrderBuilderLayout';
import {handleContinue, handleProduct, handleStep} from './flow';
import {canContinue} from './steps';

interface Props {
  currentStep: number;
  wasRemovedOnMonitor: boolean;
}

/** The steps of the loaded offer. */
export const OfferSteps = ({currentStep, wasRemovedOnMonitor}: Props) => {
  const dispatch = useDispatch();
  const {steps, activeStep, stepsCompleted, stepProducts, ...pricing} = useSelectorWhileOpen(state => ({
    ...stepsSelector(state, {currentStep}),
    stepProducts: stepProductsSelector(state, {currentStep}),
    // The last price was for other choices.
    price: state.offer.priceError ? undefined : Math.max(state.offer.currentOffer.price ?? 0, state.offer.price),
    isPricing: state.offer.priceLoading,
  }));

  const pressStep = useCallback((index: number) => void dispatch(handleStep(index)), [dispatch]);
  const pressProduct = useCallback((index: number) => void dispatch(handleProduct(index)), [dispatch]);

  return (
    <OrderBuilderLayout
      {...pricing}
      currentStep={currentStep}
      isDisabled={!canContinue(activeStep, currentStep === steps.length - 1, stepsCompleted)}
      onContinue={() => dispatch(handleContinue())}
      onPressProduct={pressProduct}
      onPressStep={pressStep}
      stepProducts={stepProducts}
      steps={steps}
      wasRemovedOnMonitor={wasRemovedOnMonitor}
    />
  );
};
