import {useMemo} from 'react';

import {useDispatch} from '@/app/useDispatch';
import pizza from '@/store/pizza/actions';
import type {IngredientEdit} from '@/store/pizza/edits';
import type {PizzaOption} from '@/store/pizza/types';

import type {PizzaDetailProps} from './types';

/** The form's handlers. Every change is stored at once, and then priced. */
export const usePizzaEdits = ({offerId, currentStep, compositionId}: PizzaDetailProps) => {
  const dispatch = useDispatch();
  return useMemo(() => {
    const options = {isOffer: Boolean(offerId), currentStep};
    return {
      onChangeSelectedSize: (size: PizzaOption[]) => dispatch(pizza.changeSize(options, compositionId, size)),
      onChangeSelectedCrust: (crust: PizzaOption[]) => dispatch(pizza.changeCrust(options, compositionId, crust)),
      onChangeSelectedIngredients: (edit: IngredientEdit) =>
        dispatch(pizza.changeIngredients(options, compositionId, edit)),
      setStepsHalves: (step: number) => dispatch(pizza.setStepsHalves(step)),
    };
  }, [compositionId, currentStep, dispatch, offerId]);
};
