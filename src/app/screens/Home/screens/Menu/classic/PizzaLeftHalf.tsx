import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {strings} from '@/config/texts/app';
import LeftHalf from '@drawings/pizza_by_halves_left_half.svg';

import {PizzaCustomizer} from './PizzaCustomizer';

const PizzaLeftHalf = ({navigation, params: {cartIndex}}: ScreenProps<'PizzaLeftHalf'>) => (
  <PizzaCustomizer
    backgroundImage={LeftHalf}
    buttonLabel={strings.NEXT()}
    currentStep={1}
    onPress={() => navigation.navigate('PizzaRightHalf', {cartIndex})}
    side="left"
    withIngredients
    withSpecialtySelector
    withStepIndicator
  />
);

export default PizzaLeftHalf;
