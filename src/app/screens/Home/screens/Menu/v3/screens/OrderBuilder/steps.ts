import type {OfferProgress} from '@/store/analytics/events';
import {findRouteByName} from '@/store/nav/model';
import type {ParamsOf} from '@/store/nav/params';
import type {Step} from '@/store/offer/selectors';
import type {RootState} from '@/store/types';

export const ROUTE = 'OrderBuilder';

/** The builder's parameters while it is open. It is never open twice. */
export const builderParamsSelector = ({nav}: RootState) =>
  findRouteByName(nav, ROUTE)?.params as ParamsOf<typeof ROUTE> | undefined;

/** Where the customer is, as the analytics events report it. */
export const getProgress = (title: string, currentStep: number, stepCount: number): OfferProgress => ({
  step: ROUTE.toLowerCase(),
  name: title,
  stepMin: String(currentStep + 1),
  stepMax: String(stepCount),
  totalSteps: `${currentStep + 1}/${stepCount}`,
});

/** Whether the price button is enabled: on a filled or optional step, and on the last only once nothing is missing. */
export const canContinue = (
  {isComplete, optionalStep}: Partial<Step>,
  isLastStep: boolean,
  stepsCompleted: boolean,
): boolean => Boolean(isComplete || optionalStep) && (!isLastStep || stepsCompleted);
