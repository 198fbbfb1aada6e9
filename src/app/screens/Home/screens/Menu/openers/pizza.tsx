import type {ReactNode} from 'react';

import type {ModalWrapperProps} from '@/app/components/ModalWrapper';
import {lazyComponent} from '@/app/components/lazyComponent';
import {getCurrentRouteName} from '@/store/nav/model';
import type {Thunk} from '@/store/types';
import {sides} from '@/utils/products';

import type {PizzaByHalvesProps} from '../components/PizzaByHalves/thunks';
import type {PizzaDetailProps} from '../components/PizzaDetail/types';
import {DetailCloseButton} from '../components/ProductDetail/DetailCloseButton';
import {strings} from '../texts';

const PizzaDetail = lazyComponent(() => import('../components/PizzaDetail'));
const PizzaByHalves = lazyComponent(() => import('../components/PizzaByHalves'));

/** Loads the pizza builder ahead of the first press. */
export const loadPizzaDetail = PizzaDetail.load;

/** The close button is there from the start and stays, whether the builder is loading, has failed or asks a question. */
const PizzaCard = (props: PizzaDetailProps) => (
  <>
    {!props.isMakeYourPizza && <DetailCloseButton />}
    <PizzaDetail {...props} />
  </>
);

const openBuilder =
  (content: ReactNode, wrapperModalProps: ModalWrapperProps): Thunk =>
  (dispatch, getState, {nav}) => {
    // A second press can arrive before the card covers the screen.
    if (getCurrentRouteName(getState().nav) === 'Modal') return;
    dispatch(nav.navigate('Modal', {content, wrapperModalProps}));
  };

/** Opens the builder for a whole pizza, from the menu, a cart line or an offer's step. */
export const openPizzaDetail = (title: string, props: PizzaDetailProps): Thunk =>
  openBuilder(<PizzaCard side={sides.ALL} {...props} />, {
    title,
    shouldShowClose: true,
    // A pizza of the menu has its name on its image, and a close button of its own.
    shouldShowHeader: Boolean(props.isMakeYourPizza),
  });

export const openHalfPizza = (): Thunk =>
  openBuilder(<PizzaByHalves />, {title: strings.CREATE_HALF_PIZZA(), shouldShowGoBack: true});

/** Opens a cart line that has halves. `pizzaItem` is the line with its `cartIndex`. */
export const editHalfPizza = (title: string, props: PizzaByHalvesProps): Thunk =>
  openBuilder(<PizzaByHalves {...props} />, {title, shouldShowClose: true});

export const openCreatePizza = (): Thunk =>
  openPizzaDetail(strings.CREATE_YOUR_PIZZA(), {isMakeYourPizza: true, withIngredients: true, addsToCart: true});
