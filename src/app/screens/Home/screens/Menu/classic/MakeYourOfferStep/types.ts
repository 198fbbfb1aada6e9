import type {OfferGroup} from '@/store/offer/types';

import type {FrameProps} from '../PizzaCustomizer/types';

/** What both kinds of step get. Each stores its choice before it calls `onPress`. */
export interface StepProps extends FrameProps {
  group: OfferGroup;
  offerId: number;
  currentStep: number;
}
