import {useEffect, useEffectEvent, useRef, useState} from 'react';

import {Toast, type ToastHandle} from '@/app/components/Toast';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {alcoholMessageSelector, passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {strings as home} from '@/config/texts/home';
import offerActions from '@/store/offer/actions';
import {currentStepSelectedProduct} from '@/store/offer/selectors';
import type {Thunk} from '@/store/types';
import {requiresSauce} from '@/utils/products';

import {PizzaCustomizer} from '../PizzaCustomizer';

import {NO_THANKS} from './noThanks';
import {saucesSelector, type StepItem, stepItemsSelector, type StepSauce} from './selectors';
import type {StepProps} from './types';

type Option = StepItem | typeof NO_THANKS;

const isProduct = (option: Option): option is StepItem => option !== NO_THANKS;

const getSaleHours =
  (item: StepItem): Thunk<string | undefined> =>
  (_dispatch, getState) =>
    alcoholMessageSelector(getState(), {menuable: item});

/** A step of drinks, sides or desserts, with a sauce for those that come with one. */
export const OfferStepItems = ({group, onPress, ...props}: StepProps) => {
  const {currentStep} = props;
  const dispatch = useDispatch();
  const toast = useRef<ToastHandle>(null);
  const [chosenSauce, setChosenSauce] = useState<StepSauce>();
  const {items, sauces, stored} = useSelectorWhileOpen(state => ({
    items: stepItemsSelector(state, group),
    sauces: saucesSelector(state),
    stored: currentStepSelectedProduct(state, {currentStep}),
  }));

  const storedItem = items.find(({menuableId}) => menuableId === stored.menuableId);
  // Alcohol is only preselected where there is nothing else.
  const defaultItem = items.find(({isAlcohol}) => !isAlcohol) ?? items[0];
  const selectedItem = storedItem ?? (group.optionalStep ? undefined : defaultItem);
  const sauce = chosenSauce ?? sauces.find(({menuableId}) => menuableId === stored.side?.menuableId) ?? sauces[0];

  const store = ({id, menuableId}: StepItem) =>
    void dispatch(offerActions.addCurrentStepItem(currentStep, {id, menuableId}, sauce));

  const storeDefault = useEffectEvent(() => {
    if (selectedItem && !storedItem) store(selectedItem);
  });
  useEffect(() => storeDefault(), []);

  const mayHave = (item: StepItem) => {
    const saleHours = dispatch(getSaleHours(item));
    if (saleHours !== undefined) toast.current?.show(saleHours || home.E9999());
    return dispatch(passAlcoholGate(item));
  };

  const handleOption = (option: Option) => {
    if (!isProduct(option)) {
      void dispatch(offerActions.cleanCurrentStep({index: currentStep}));
    } else if (mayHave(option)) {
      if (!requiresSauce(option)) setChosenSauce(undefined);
      store(option);
    }
  };

  const handlePress = () => {
    if (selectedItem) {
      if (!mayHave(selectedItem)) return;
      store(selectedItem);
    }
    onPress();
  };

  return (
    <>
      <PizzaCustomizer<Option, StepSauce>
        {...props}
        offerStepItems={group.optionalStep ? [NO_THANKS, ...items] : items}
        sauces={sauces}
        selectedOfferStepItem={selectedItem ?? NO_THANKS}
        selectedOfferStepSide={requiresSauce(selectedItem) ? sauce : undefined}
        onChangeSelectedOfferStepItem={handleOption}
        onChangeSelectedOfferStepSide={setChosenSauce}
        onPress={handlePress}
      />
      <Toast ref={toast} />
    </>
  );
};
