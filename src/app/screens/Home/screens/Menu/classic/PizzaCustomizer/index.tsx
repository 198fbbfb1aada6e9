import {useEffect, useState} from 'react';

import type {CheckboxItem} from '@/app/components/CustomCheckboxList';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useTutorial} from '@/app/screens/Home/components/TutorialModal/useTutorial';
import {useDispatch} from '@/app/useDispatch';
import offerActions from '@/store/offer/actions';
import pizzaActions from '@/store/pizza/actions';
import {COMPOSITION_ID} from '@/store/pizza/constants';

import {PizzaCustomizerView} from './PizzaCustomizerView';
import {PizzaLists} from './PizzaLists';
import {ProductLists} from './ProductLists';
import {isStepComplete} from './rules';
import type {PizzaCustomizerProps, StepItem} from './types';

/** Holds from the first render until `isLoading` has been set and cleared. */
const useFirstLoading = (initial: boolean, isLoading: boolean) => {
  const [phase, setPhase] = useState<'waiting' | 'loading' | 'ended'>(initial ? 'waiting' : 'ended');
  if (phase === 'waiting' && isLoading) setPhase('loading');
  if (phase === 'loading' && !isLoading) setPhase('ended');
  return phase !== 'ended';
};

/** One step of a builder: a card of choices for a pizza, a half or an offer's product, and a button with the price. */
export const PizzaCustomizer = <Item extends StepItem, Sauce extends CheckboxItem>(
  props: PizzaCustomizerProps<Item, Sauce>,
) => {
  const {compositionId = COMPOSITION_ID, currentStep = 0, initial = false, inheritedLoading = false} = props;
  const isOffer = Boolean(props.offerId);
  const dispatch = useDispatch();
  const showTutorial = useTutorial();

  const {price, hidePrice, disabled, initialLoading, isCartLoading, isOfferPricing, variants} = useSelectorWhileOpen(
    ({cart, offer, pizza}) => ({
      // Until it has been priced, an offer shows its own price.
      price: isOffer ? offer.price || (offer.currentOffer.price ?? 0) : pizza.price,
      // The last price was for other choices. The offer can still be added, since the cart prices it anew.
      hidePrice: isOffer && Boolean(offer.priceError),
      // An offer never prices its pizza alone, so an error there is left over from another pizza.
      disabled: !isStepComplete(pizza.compositions[compositionId], props) || (!isOffer && Boolean(pizza.priceError)),
      initialLoading: inheritedLoading || pizza.compositionsLoading || pizza.ingredientsLoading || pizza.priceLoading,
      isCartLoading: cart.pricesLoading,
      isOfferPricing: isOffer && offer.priceLoading,
      variants: pizza.compositions[compositionId]?.variants,
    }),
  );
  const loading = useFirstLoading(initial, initialLoading);
  // An offer's lists can be used while it is priced, but its button would show the former price.
  const paused = initialLoading || isCartLoading;
  const submitLoading = paused || isOfferPricing;

  // Each loaded pizza has its own list of variants. Without this, the price would be that of the pizza before.
  useEffect(() => {
    if (!isOffer || !variants) return;
    dispatch(pizzaActions.leaveOutMissing(compositionId));
    void dispatch(offerActions.addCurrentStepPizza(currentStep, compositionId));
  }, [compositionId, currentStep, dispatch, isOffer, variants]);

  return (
    <PizzaCustomizerView {...props} {...{disabled, hidePrice, loading, price, showTutorial, submitLoading}}>
      {props.children}
      {props.offerStepItems ? <ProductLists {...props} paused={paused} /> : <PizzaLists {...props} paused={paused} />}
    </PizzaCustomizerView>
  );
};
