import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {strings} from '@/config/texts/app';
import {isCartIndex} from '@/store/cart/helpers';
import RightHalf from '@drawings/pizza_by_halves_right_half.svg';

import {PizzaCustomizer} from '../../components/PizzaCustomizer';
import {submitPizza} from '../MakeYourPizza/thunks';

const PizzaRightHalf = ({params: {cartIndex}}: ScreenProps<'PizzaRightHalf'>) => {
  const dispatch = useDispatch();
  return (
    <PizzaCustomizer
      backgroundImage={RightHalf}
      buttonLabel={isCartIndex(cartIndex) ? strings.EDIT() : strings.FINISH()}
      currentStep={2}
      onPress={() => dispatch(submitPizza(cartIndex))}
      side="right"
      withIngredients
      withSpecialtySelector
      withStepIndicator
    />
  );
};

export default PizzaRightHalf;
