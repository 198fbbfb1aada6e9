import {useEffect, useEffectEvent} from 'react';

import {useIsOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useLoadStatus} from '@/app/useLoadStatus';
import offerActions from '@/store/offer/actions';
import {currentStepSelectedProduct} from '@/store/offer/selectors';
import pizzaActions from '@/store/pizza/actions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {shouldReloadPizzaComposition} from '@/store/pizza/lookups';
import type {Thunk} from '@/store/types';

import type {PizzaDetailProps} from './types';

const loadPizza = ({offerId, currentStep = 0, menuableId, isMakeYourPizza, pizzaItem}: PizzaDetailProps) =>
  offerId
    ? pizzaActions.setCurrentOfferStepPizzaValues(currentStep, menuableId)
    : pizzaActions.setCurrentPizzaValues(menuableId, {isCustom: isMakeYourPizza, line: pizzaItem});

export const requestPrice =
  ({offerId, compositionId = COMPOSITION_ID}: PizzaDetailProps): Thunk =>
  dispatch =>
    void dispatch(
      offerId ? offerActions.calculateCurrentProductPrice(compositionId) : pizzaActions.getPizzaPrice(compositionId),
    );

/** A pizza that was looked at but not chosen gives the step's composition back to the chosen one. */
const restoreStepChoice =
  ({offerId, currentStep = 0, compositionId = COMPOSITION_ID}: PizzaDetailProps): Thunk =>
  (dispatch, getState) => {
    if (!offerId) return;
    const state = getState();
    const choice = currentStepSelectedProduct(state, {currentStep});
    if (!shouldReloadPizzaComposition(state.pizza.compositions[compositionId], choice)) return;
    void dispatch(pizzaActions.setCurrentOfferStepPizzaValues(currentStep, choice.menuableId));
  };

/** Loads and prices the pizza that the screen was opened for. Until then the store may still hold the one before. */
export const useLoadedPizza = (props: PizzaDetailProps) => {
  const dispatch = useDispatch();
  const isOpen = useIsOpen();
  const restore = useEffectEvent(() => dispatch(restoreStepChoice(props)));

  // At closing, not at unmounting: by the time the card has slid away, the next pizza may be loading.
  useEffect(() => (isOpen ? () => restore() : undefined), [isOpen]);

  return useLoadStatus({
    load: () => dispatch(loadPizza(props)),
    onLoaded: () => dispatch(requestPrice(props)),
    skip: props.isPizzaByHalves,
  });
};
