// A classic builder, which no control opens: see docs/guide.md.

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {getPizzaId, submitPizza} from '@/app/v2/components/CustomPizza/thunks';
import {isCartIndex} from '@/store/cart/helpers';
import {getBasePizzaById} from '@/store/pizza/lookups';
import {imageCategories} from '@/utils/products';
import PlainPizza from '@drawings/edit_your_own_pizza.svg';
import ToppedPizza from '@drawings/make_your_own_pizza.svg';

import {FirstStep} from './FirstStep';
import {strings} from './texts';

/** Builds a pizza on one screen: from nothing, from a recipe of the menu, or from a cart line. */
const MakeYourPizza = ({params: {pizzaItem}}: ScreenProps<'MakeYourPizza'>) => {
  const dispatch = useDispatch();
  const pictures = useSelector(({menu}) => getBasePizzaById(menu.menuList, getPizzaId(pizzaItem))?.menuable.pictures);
  const cartIndex = pizzaItem?.cartIndex;

  return (
    <FirstStep
      backgroundImage={pizzaItem ? ToppedPizza : PlainPizza}
      buttonLabel={isCartIndex(cartIndex) ? strings.MODIFY() : strings.ADD()}
      editable={pictures?.some(({category}) => category === imageCategories.PIZZA_EDIT)}
      onPress={() => dispatch(submitPizza(cartIndex))}
      pictures={pictures}
      pizzaItem={pizzaItem}
      withIngredients
    />
  );
};

export default MakeYourPizza;
