import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {strings} from '@/config/texts/app';
import pizza from '@/store/pizza/actions';
import Base from '@drawings/pizza_by_halves_base.svg';

import {FirstStep} from '../screens/MakeYourPizza/FirstStep';

/** The first step of a half-and-half: the size and crust that both halves share. */
const PizzaBase = ({navigation, params: {pizzaItem}}: ScreenProps<'PizzaBase'>) => {
  const dispatch = useDispatch();

  const goOn = () => {
    dispatch(pizza.emptyUnavailableHalves());
    navigation.navigate('PizzaLeftHalf', {cartIndex: pizzaItem?.cartIndex});
  };

  return (
    <FirstStep
      backgroundImage={Base}
      buttonLabel={strings.NEXT()}
      isHalfAndHalf
      onPress={goOn}
      pizzaItem={pizzaItem}
      withStepIndicator
    />
  );
};

export default PizzaBase;
