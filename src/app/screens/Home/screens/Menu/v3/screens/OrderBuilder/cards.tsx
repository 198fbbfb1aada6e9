import {lazyComponent} from '@/app/components/lazyComponent';
import {loadPizzaDetail, openPizzaDetail} from '@/app/screens/Home/screens/Menu/openers';
import offerActions from '@/store/offer/actions';
import type {StepProduct} from '@/store/offer/selectors';
import type {Thunk} from '@/store/types';
import {isMakeYourPizzaCategory, isPizza} from '@/utils/products';

const ProductDetail = lazyComponent(() => import('@/app/screens/Home/screens/Menu/components/ProductDetail'));

/** Loads the cards while the offer is loading. One that isn't there yet when it opens tries again. */
export const preloadCards = () => {
  ProductDetail.preload();
  loadPizzaDetail().catch(() => undefined);
};

/** Opens the card of a pizza, or of a product with variants or sauces. It stores the choice before `onPress` runs. */
export const openStepCard =
  (product: StepProduct, currentStep: number, onPress: () => void): Thunk =>
  (dispatch, getState, {nav}) => {
    const {id: offerId, customizable} = getState().offer.currentOffer;
    const {productCardName, menuableId, offerGroupId, isSelected, variants} = product;
    const step = {offerId, currentStep, isSelected, onPress};

    if (isPizza(product.menuableType)) {
      const isMakeYourPizza = isMakeYourPizzaCategory(product.menuable.category);
      dispatch(
        openPizzaDetail(productCardName, {
          ...step,
          menuableId,
          compositionId: offerGroupId,
          customizable: isMakeYourPizza || customizable,
          isMakeYourPizza,
          withIngredients: isMakeYourPizza,
          availableIngredients: product.ingredients,
        }),
      );
      return;
    }

    dispatch(
      nav.navigate('Modal', {
        content: (
          <ProductDetail
            {...step}
            addCurrentStepItem={(index, item) => dispatch(offerActions.addCurrentStepItem(index, item))}
            isOrderBuilder
            item={product}
            variants={variants}
          />
        ),
        // The detail has a title and a close button of its own.
        wrapperModalProps: {accessibilityLabel: productCardName, shouldShowHeader: false},
      }),
    );
  };
