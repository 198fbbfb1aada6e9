import {useState} from 'react';

import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useOneAtATime} from '@/app/useOneAtATime';
import {useSelector} from '@/app/useSelector';
import {isDelivery} from '@/store/delivery/methods';
import offerActions from '@/store/offer/actions';
import {offerMonitorSelector} from '@/store/offer/selectors';
import type {Offer} from '@/store/offer/types';
import type {Thunk} from '@/store/types';

import {MissingIngredients} from '../OptionalIngredientChange';

import {type MonitorButton, OfferMonitorFooter} from './OfferMonitorFooter';
import {OfferMonitorList} from './OfferMonitorList';
import {findMissingInOffer, type MissingInOffer} from './missing';

export interface MonitorActions extends Record<MonitorButton, () => Thunk<unknown>> {
  handleCleanStep: (row: {index: number; name?: string}) => Thunk;
}

interface Props {
  currentOffer: Partial<Offer>;
  isModify?: boolean;
  actions: MonitorActions;
}

/** Sums up the offer's choices, with the buttons that put it into the cart. */
export const OfferMonitor = ({currentOffer, isModify, actions}: Props) => {
  const dispatch = useDispatch();
  const {offerMonitor, price, isPricing, hasFailed} = useSelectorWhileOpen(state => ({
    offerMonitor: offerMonitorSelector(state),
    price: state.offer.price,
    isPricing: state.offer.priceLoading,
    // The last price was for other choices.
    hasFailed: Boolean(state.offer.priceError) && !state.offer.priceLoading,
  }));
  const isDeliveryType = useSelector(({delivery}) => isDelivery(delivery.deliveryType));
  const isCartLoading = useSelector(({cart}) => cart.pricesLoading);
  const [pending, setPending] = useState<MonitorButton>();
  /** Asked before the button does its work. */
  const [question, setQuestion] = useState<MissingInOffer & {button: MonitorButton}>();

  const finish = useOneAtATime(async (button: MonitorButton) => {
    setPending(button);
    await dispatch(actions[button]());
    setPending(undefined);
  });

  const askOrFinish = (button: MonitorButton) => {
    const unanswered = dispatch(findMissingInOffer());
    setQuestion(unanswered && {...unanswered, button});
    if (!unanswered) void finish(button);
  };

  if (question) {
    const {button, step, name, offerGroupId, missing} = question;
    const keepAnswers = () => {
      void dispatch(offerActions.addCurrentStepPizza(step, offerGroupId));
      askOrFinish(button);
    };
    const removePizza = () => {
      // Without an optional pizza the summary stays open, and another answer would put that pizza back.
      setQuestion(undefined);
      dispatch(actions.handleCleanStep({index: step, name}));
    };
    return (
      <MissingIngredients
        compositionId={offerGroupId}
        key={offerGroupId}
        missing={missing}
        onAnswered={keepAnswers}
        onRemoveProduct={removePizza}
      />
    );
  }

  return (
    <>
      <OfferMonitorList
        currentOffer={currentOffer}
        disabled={Boolean(pending)}
        isDeliveryType={isDeliveryType}
        offerMonitor={offerMonitor}
        onRemove={row => dispatch(actions.handleCleanStep(row))}
      />
      <OfferMonitorFooter
        disabled={isPricing || isCartLoading}
        isModify={isModify}
        onPress={askOrFinish}
        onRetry={hasFailed ? () => void dispatch(offerActions.calculateOfferPrice()) : undefined}
        pending={pending}
        total={isPricing || hasFailed ? undefined : price}
      />
    </>
  );
};
