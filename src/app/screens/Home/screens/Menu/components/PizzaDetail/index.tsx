import {useEffect, useEffectEvent, useState} from 'react';

import {FailedPizza, LoadingPizza} from '@/app/components/PendingPizza';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useIsOpen, useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import cart from '@/store/cart/actions';
import {isCartIndex} from '@/store/cart/helpers';
import offer from '@/store/offer/actions';
import pizzaActions from '@/store/pizza/actions';
import {priceSelector} from '@/store/pizza/builderSelectors';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {hasValidIngredients} from '@/store/pizza/counting';
import {findUnanswered} from '@/store/pizza/missingIngredients';
import type {Ingredient} from '@/store/pizza/types';

import {MissingIngredients} from '../../v3/screens/OrderBuilder/components/OptionalIngredientChange';
import {strings} from '../CustomPizza/texts';

import {PizzaDetailForm} from './PizzaDetailForm';
import {PriceBar} from './PriceBar';
import {logCustomPizzaView, logIngredientsEdited, logIngredientsOpened} from './analytics';
import {getIngredientProblem, getPriceProblem} from './problems';
import {shownPizzaSelector} from './selectors';
import type {PizzaDetailProps} from './types';
import {requestPrice, useLoadedPizza} from './useLoadedPizza';
import {usePizzaEdits} from './usePizzaEdits';

const getButtonTitle = (props: PizzaDetailProps) => {
  if (props.buttonLabel) return props.buttonLabel;
  if (isCartIndex(props.pizzaItem?.cartIndex) || props.isSelected) return strings.SAVE();
  if (props.offerId) return strings.NEXT();
  return props.showAddRemoveItemCartButton ? strings.ADD_BY_SHORT() : strings.ADD_BY();
};

/** Builds one pizza: for the cart, in place of a cart line, for an offer's step, or one step of a half-and-half. */
const PizzaDetail = (props: PizzaDetailProps) => {
  const {
    compositionId = COMPOSITION_ID,
    currentStep = 0,
    side,
    showSizePriceInsteadDelta,
    isPizzaByHalves,
    onPress,
  } = props;
  const isOffer = Boolean(props.offerId);
  const isCustomPizza = Boolean(props.isMakeYourPizza || isPizzaByHalves);

  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const isOpen = useIsOpen();
  const edits = usePizzaEdits(props);
  const {status, retry} = useLoadedPizza(props);
  const pizza = useSelectorWhileOpen(state =>
    shownPizzaSelector(state, {compositionId, side, showSizePriceInsteadDelta}),
  );
  const {price, isPricing, priceError} = useSelectorWhileOpen(state => priceSelector(state, isOffer));
  const isHalfLoading = useSelector(state => Boolean(isPizzaByHalves) && state.pizza.compositionsLoading);
  const isAdding = useSelector(({cart}) => !isOffer && cart.pricesLoading);

  const [withIngredients, setWithIngredients] = useState(Boolean(props.withIngredients));
  const [hasOwnPrice, setHasOwnPrice] = useState(false);
  /** What the customer is being asked about before so many are added. */
  const [question, setQuestion] = useState<{missing: Ingredient[]; quantity: number}>();

  const {composition, selectedVariant} = pizza;
  const isReady = status === 'loaded' && !isHalfLoading && Boolean(composition.ingredients);
  const isKnown = status === 'loading' && !!props.addsToCart && !isCustomPizza && composition.id === props.menuableId;
  // Until the first response, the store holds the price of the pizza before.
  if (!hasOwnPrice && isReady && !isPricing && !priceError) setHasOwnPrice(true);

  const isBaseChosen = Boolean(composition.size?.length && composition.crust?.length);
  const isValid = hasValidIngredients(composition.ingredients, {
    min: composition.minIngredients,
    max: composition.maxIngredients,
    side,
  });
  const isComplete = isReady && isBaseChosen && (props.hideIngredients || (isValid && !priceError));

  const isViewed = isCustomPizza && isReady && side === 'all' && (hasOwnPrice || !isPizzaByHalves);
  const logView = useEffectEvent(() => selectedVariant && dispatch(logCustomPizzaView(props, selectedVariant, price)));
  const productId = selectedVariant?.menuable?.productId;
  useEffect(() => {
    if (isViewed) logView();
  }, [isViewed, productId]);

  const openIngredients = useStableCallback(() => {
    if (withIngredients) return;
    setWithIngredients(true);
    dispatch(logIngredientsOpened(props, composition.name));
  });

  const confirm = useStableCallback((quantity: number) => {
    if (!isOpen) return;
    const cartIndex = props.pizzaItem?.cartIndex;
    const wasCustomized = withIngredients !== Boolean(props.withIngredients) || props.customizationLocation;
    if (wasCustomized && !isPizzaByHalves) dispatch(logIngredientsEdited(props, composition.name));

    if (isOffer) void dispatch(offer.addCurrentStepPizza(currentStep, compositionId));
    else if (isCartIndex(cartIndex) && !isPizzaByHalves) {
      void dispatch(
        pizzaActions.replacePizzaFromCart(cartIndex, {onReplaced: props.replacePizzaFromCartCallback, quantity}),
      );
    } else if (props.addsToCart) {
      void dispatch(isCustomPizza ? pizzaActions.addPizzaToCart() : pizzaActions.addPizzaToCartWithQuantity(quantity));
    }
    onPress?.(quantity);
  });

  const askOrConfirm = useStableCallback((quantity: number) => {
    // A half-and-half asks for both halves, at the last one.
    const missing = isPizzaByHalves && side !== 'right' ? [] : findUnanswered(composition);
    if (missing.length) setQuestion({missing, quantity});
    else confirm(quantity);
  });

  const solveProblem = useStableCallback(() => {
    if (priceError === 'CLIENT_ERROR') navigation.goBack();
    else dispatch(requestPrice(props));
  });

  const removeProduct = async () => {
    const {pizzaItem} = props;
    const isInCart = isCartIndex(pizzaItem?.cartIndex);
    if (!isInCart || (await dispatch(cart.removeAllCartItem(pizzaItem!)))) navigation.goBack();
  };

  if (question) {
    return (
      <MissingIngredients
        compositionId={compositionId}
        loading={isAdding}
        missing={question.missing}
        onAnswered={() => confirm(question.quantity)}
        onRemoveProduct={removeProduct}
      />
    );
  }

  if (status !== 'loading' && status !== 'loaded') {
    return <FailedPizza onBack={navigation.goBack} onRetry={retry} status={status} />;
  }

  const getProblem = () => {
    if (!isReady) return undefined;
    if (priceError && !isPricing) return getPriceProblem(priceError);
    return props.hideIngredients ? undefined : getIngredientProblem(composition, isCustomPizza);
  };

  return (
    <>
      {isReady || isKnown ? (
        <PizzaDetailForm
          {...edits}
          availableIngredients={props.availableIngredients}
          customizable={isOffer && !props.customizable ? props.customizable : composition.customizable}
          hideIngredients={props.hideIngredients}
          isBaseChosen={isBaseChosen}
          isComplete={isComplete}
          isCustomPizza={isCustomPizza}
          isOffer={isOffer}
          isPizzaByHalves={isPizzaByHalves}
          isReady={isReady}
          onWithIngredients={openIngredients}
          pizza={pizza}
          showSizePriceInsteadDelta={showSizePriceInsteadDelta}
          side={side}
          withIngredients={withIngredients}
          withSpecialtySelector={props.withSpecialtySelector}
        />
      ) : (
        <LoadingPizza />
      )}
      <PriceBar
        {...getProblem()}
        addPizzaToCart={askOrConfirm}
        cartItemQuantity={props.pizzaItem?.quantity}
        disabled={!isComplete}
        loading={isAdding || isPricing || isKnown}
        onSolve={solveProblem}
        price={hasOwnPrice && !priceError ? price : undefined}
        priceButtonTitle={getButtonTitle(props)}
        showAddRemoveItemCartButton={props.showAddRemoveItemCartButton}
      />
    </>
  );
};

export default PizzaDetail;
