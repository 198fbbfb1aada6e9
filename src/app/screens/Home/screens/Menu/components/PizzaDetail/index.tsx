import {useEffect, useEffectEvent, useState} from 'react';

import {useIsOpen, useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {isCartIndex} from '@/store/cart/helpers';
import offer from '@/store/offer/builderActions';
import pizzaActions from '@/store/pizza/builderActions';
import {COMPOSITION_ID} from '@/store/pizza/constants';
import {hasValidIngredients} from '@/store/pizza/counting';

import {MissingIngredientChoice} from '../../v3/screens/OrderBuilder/components/OptionalIngredientChange';
import {strings} from '../CustomPizza/texts';

import {FailedPizza, LoadingPizza} from './PendingPizza';
import {PizzaDetailForm} from './PizzaDetailForm';
import {PriceBar} from './PriceBar';
import {logCustomPizzaView, logIngredientsEdited, logIngredientsOpened} from './analytics';
import {missingIngredientSelector, priceSelector, shownPizzaSelector} from './selectors';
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
  const isOpen = useIsOpen();
  const edits = usePizzaEdits(props);
  const {status, retry} = useLoadedPizza(props);
  const pizza = useSelectorWhileOpen(state =>
    shownPizzaSelector(state, {compositionId, side, showSizePriceInsteadDelta}),
  );
  const {price, isPricing, hasPriceError} = useSelectorWhileOpen(state => priceSelector(state, isOffer));
  const missing = useSelectorWhileOpen(state => missingIngredientSelector(state, {compositionId, side}));
  const isHalfLoading = useSelector(state => Boolean(isPizzaByHalves) && state.pizza.compositionsLoading);
  const isAdding = useSelector(({cart}) => !isOffer && cart.pricesLoading);

  const [withIngredients, setWithIngredients] = useState(Boolean(props.withIngredients));
  const [hasOwnPrice, setHasOwnPrice] = useState(false);
  /** Set while the customer is asked about the missing ingredient. */
  const [askedQuantity, setAskedQuantity] = useState<number>();

  const {composition, selectedVariant} = pizza;
  const isReady = status === 'loaded' && !isHalfLoading && Boolean(composition.ingredients);
  // Until the first response, the store holds the price of the pizza before.
  if (!hasOwnPrice && isReady && !isPricing && !hasPriceError) setHasOwnPrice(true);

  const isBaseChosen = Boolean(composition.size?.length && composition.crust?.length);
  const isValid = hasValidIngredients(composition.ingredients, {
    min: composition.minIngredients,
    max: composition.maxIngredients,
    side,
  });
  const isComplete = isReady && isBaseChosen && (props.hideIngredients || (isValid && !hasPriceError));

  const disabledIngredient = isReady ? missing.disabledIngredient : undefined;
  useEffect(() => {
    if (isReady) dispatch(pizzaActions.setDisabledIngredient(disabledIngredient ?? {}));
  }, [disabledIngredient, dispatch, isReady]);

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

  if (disabledIngredient && askedQuantity) {
    return (
      <MissingIngredientChoice
        addPizzaToCart={() => confirm(askedQuantity)}
        compositionId={compositionId}
        disabledIngredient={disabledIngredient}
        loading={isAdding}
        pizzaName={missing.pizzaName}
        recipes={composition.defaultIngredients}
      />
    );
  }

  if (status === 'failed' || status === 'offline') {
    return <FailedPizza isOffline={status === 'offline'} onRetry={retry} />;
  }

  return (
    <>
      {isReady ? (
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
        addPizzaToCart={disabledIngredient && (onPress || props.addsToCart) ? setAskedQuantity : confirm}
        cartItemQuantity={props.pizzaItem?.quantity}
        disabled={!isComplete}
        isAdding={isAdding}
        onRetryPrice={isReady && hasPriceError && !isPricing ? () => dispatch(requestPrice(props)) : undefined}
        price={hasOwnPrice ? price : undefined}
        priceButtonTitle={getButtonTitle(props)}
        showAddRemoveItemCartButton={props.showAddRemoveItemCartButton}
      />
    </>
  );
};

export default PizzaDetail;
