import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {submitPizza} from '@/app/v2/components/CustomPizza/thunks';
import {strings} from '@/config/texts/app';
import {isCartIndex} from '@/store/cart/helpers';
import RightHalf from '@drawings/pizza_by_halves_right_half.svg';

import {PizzaCustomizer} from './PizzaCustomizer';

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
