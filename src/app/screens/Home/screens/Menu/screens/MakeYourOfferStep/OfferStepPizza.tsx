import {StyleSheet} from 'react-native';

import {useDispatch} from '@/app/useDispatch';
import {isIos} from '@/config/device';
import offerActions from '@/store/offer/actions';

import {PizzaCustomizer} from '../../components/PizzaCustomizer';

import type {StepProps} from './types';

interface Props extends StepProps {
  customizable?: boolean;
  inheritedLoading: boolean;
}

/** A step of pizzas. Its pizza is built under the id of the step's group. */
export const OfferStepPizza = ({group, onPress, ...props}: Props) => {
  const dispatch = useDispatch();
  return (
    <PizzaCustomizer
      {...props}
      cardStyle={props.stepIndicatorLabels?.length === 1 && styles.onlyStep}
      compositionId={group.id}
      side="all"
      stepItems={group.productOfferGroups}
      withIngredients
      withSpecialtySelector
      withVariants
      onPress={() => void dispatch(offerActions.addCurrentStepPizza(props.currentStep, group.id, onPress))}
    />
  );
};

// No step indicator lies over the image.
const styles = StyleSheet.create({onlyStep: {marginTop: isIos ? 10 : 130}});
