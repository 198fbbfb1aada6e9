import {editHalfPizza, INITIAL_STEP, openPizzaDetail} from '@/app/screens/Home/screens/Menu/openers';
import {PIZZA_BY_HALVES, VIEW_PERSONALIZE} from '@/store/analytics/constants';
import {EVENTS} from '@/store/analytics/events';
import {getPromoSellingLocation, isModalLocationCheckout} from '@/store/analytics/locations';
import {getItems} from '@/store/cart/selectors';
import type {CartItem} from '@/store/cart/types';
import {getScreenKey} from '@/store/nav/model';
import {shouldShowOrderBuilder} from '@/store/settings/flags';
import type {Thunk} from '@/store/types';

import {isCustomCategory} from './details';
import {editGiftCard} from './editGiftCard';
import {findLineIndex} from './key';

/** Opens the line in its editor, if the store still sells everything in the cart. */
export const modifyCartItem =
  (line: CartItem, index: number): Thunk<Promise<void>> =>
  async (dispatch, getState, {analytics, nav, order}) => {
    const {name = '', offerId, groupProducts, halves, category} = line;
    const screenKey = getScreenKey(getState().nav);
    const page = getPromoSellingLocation(getState().nav);
    const isCustom = isCustomCategory(category);
    if (!isCustom) {
      dispatch(analytics.logEvent(EVENTS.MODIFY_PRODUCT(VIEW_PERSONALIZE, page, halves ? PIZZA_BY_HALVES : name)));
    }

    if (line.isGiftCard) {
      dispatch(editGiftCard(line, index));
      return;
    }

    const isSold = await dispatch(order.verifyCartItems({withDialog: true, reload: !!offerId}));
    // Meanwhile the customer may have left, or deleted this line or one above it.
    const lines = getItems(getState());
    const cartIndex = findLineIndex(lines, line, index);
    if (!isSold || cartIndex < 0 || getScreenKey(getState().nav) !== screenKey) return;

    // The editor returns to the checkout only if that is still open: the way there checks the minimum and the hours.
    const backToReview = !isModalLocationCheckout(getState().nav);
    dispatch(order.setOrderRoute(backToReview ? 'CheckOrder' : 'Cart'));

    if (offerId) {
      const route = shouldShowOrderBuilder() ? 'OrderBuilder' : 'MakeYourOfferStep';
      const params = {cartIndex, currentStep: INITIAL_STEP, offerId, title: name, isModify: true, groupProducts};
      dispatch(nav.navigate(route, {...params, backToReview}));
    } else if (halves) {
      dispatch(editHalfPizza(name, {pizzaItem: {...lines[cartIndex], cartIndex}, customizationLocation: page}));
    } else {
      dispatch(
        openPizzaDetail(name, {
          menuableId: line.productMenuableId,
          pizzaItem: {...lines[cartIndex], cartIndex},
          withIngredients: true,
          showAddRemoveItemCartButton: !isCustom,
          isMakeYourPizza: isCustom,
          customizationLocation: page,
        }),
      );
    }
  };
