import {useState} from 'react';
import {StyleSheet} from 'react-native';

import {CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {isIos} from '@/config/device';
import offerActions from '@/store/offer/actions';
import {currentStepSelectedProduct} from '@/store/offer/selectors';

import {strings} from '../../texts';
import {PizzaCustomizer} from '../PizzaCustomizer';

import {NO_THANKS} from './noThanks';
import type {StepProps} from './types';

const ADD_PIZZA = {id: 1, name: strings.ADD()};

interface Props extends StepProps {
  customizable?: boolean;
  inheritedLoading: boolean;
}

/** A step of pizzas. Its pizza is built under the id of the step's group. */
export const OfferStepPizza = ({group, onPress, ...props}: Props) => {
  const {currentStep} = props;
  const dispatch = useDispatch();
  const {isStored} = useSelectorWhileOpen(state => ({
    isStored: Boolean(currentStepSelectedProduct(state, {currentStep}).menuableId),
  }));
  const [isWanted, setWanted] = useState(isStored || !group.optionalStep);

  const handleWanted = (wanted: boolean) => {
    setWanted(wanted);
    if (!wanted) void dispatch(offerActions.cleanCurrentStep({index: currentStep}));
  };

  const frame = {
    ...props,
    cardStyle: props.stepIndicatorLabels?.length === 1 && styles.onlyStep,
    children: group.optionalStep && (
      <CustomCheckboxList
        items={[NO_THANKS, ADD_PIZZA]}
        onChange={(_priceFlag, [option]) => handleWanted(option?.id === ADD_PIZZA.id)}
        selected={[isWanted ? ADD_PIZZA : NO_THANKS]}
      />
    ),
  };

  // Without the pizza, it is a complete step of no products.
  if (!isWanted)
    return <PizzaCustomizer {...frame} offerStepItems={[]} selectedOfferStepItem={NO_THANKS} onPress={onPress} />;
  return (
    <PizzaCustomizer
      {...frame}
      compositionId={group.id}
      side="all"
      stepItems={group.productOfferGroups}
      withIngredients
      withSpecialtySelector
      withVariants
      onPress={() => void dispatch(offerActions.addCurrentStepPizza(currentStep, group.id, onPress))}
    />
  );
};

// No step indicator lies over the image.
const styles = StyleSheet.create({onlyStep: {marginTop: isIos ? 10 : 130}});
