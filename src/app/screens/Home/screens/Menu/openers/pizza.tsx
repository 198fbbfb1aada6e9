import {lazyComponent} from '@/app/components/lazyComponent';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';
import {sides} from '@/utils/products';

import type {PizzaDetailProps} from '../components/PizzaDetail/types';
import {strings} from '../texts';

const PizzaDetail = lazyComponent(() => import('../components/PizzaDetail'));

/** Loads the pizza builder's chunk ahead of the first press. */
export const loadPizzaDetail = PizzaDetail.load;

/** Opens the builder for a whole pizza, from the menu, a cart line or an offer's step. */
export const openPizzaDetail =
  (title: string, props: PizzaDetailProps): Thunk =>
  (dispatch, getState, {nav}) => {
    // A second press can arrive before the card covers the screen.
    if (getCurrentRouteName(getState().nav) === 'Modal') return;
    dispatch(
      nav.navigate('Modal', {
        content: <PizzaDetail side={sides.ALL} {...props} />,
        // A pizza of the menu has its name on its image, and a close button of its own.
        wrapperModalProps: {title, shouldShowClose: true, shouldShowHeader: Boolean(props.isMakeYourPizza)},
      }),
    );
  };

export const openCreatePizza =
  (): Thunk =>
  (dispatch, _getState, {pizza}) =>
    dispatch(
      openPizzaDetail(strings.CREATE_YOUR_PIZZA(), {
        isMakeYourPizza: true,
        withIngredients: true,
        onPress: () => dispatch(pizza.addPizzaToCart()),
      }),
    );
