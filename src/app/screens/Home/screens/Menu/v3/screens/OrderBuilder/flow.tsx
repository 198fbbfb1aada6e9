// What the builder's presses do. Each thunk reads the step on screen when it runs, so the callbacks that dispatch them
// never change, and does nothing once the builder is closed.

import {passAlcoholGate} from '@/app/v3/components/AgeValidationModal/alcoholGate';
import {CHECKOUT, EDIT_PERSONALIZE} from '@/store/analytics/constants';
import {EVENTS} from '@/store/analytics/events';
import {isModalLocationCheckout} from '@/store/analytics/locations';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import {findRoute, findRouteByName, getCurrentRouteName} from '@/store/nav/model';
import offerActions from '@/store/offer/actions';
import {stepProductsSelector, stepsSelector} from '@/store/offer/selectors';
import type {RootState, Thunk} from '@/store/types';
import {isPizza} from '@/utils/products';

import {openStepCard} from './cards';
import {type MonitorActions, OfferMonitor} from './components/OfferMonitor';
import {builderParamsSelector, getProgress, ROUTE} from './steps';

const getBuilder = (state: RootState) => {
  const params = builderParamsSelector(state);
  if (!params) return undefined;
  const {steps, stepsCompleted} = stepsSelector(state, params);
  return {
    key: findRouteByName(state.nav, ROUTE)!.key,
    params,
    stepsCompleted,
    lastStep: steps.length - 1,
    progress: getProgress(params.title, params.currentStep, steps.length),
  };
};

type Builder = NonNullable<ReturnType<typeof getBuilder>>;

const inBuilder =
  (create: (builder: Builder) => Thunk<unknown>): Thunk<unknown> =>
  (dispatch, getState) => {
    const builder = getBuilder(getState());
    return builder && dispatch(create(builder));
  };

// A second press can arrive before a card covers the builder.
const isCovered = ({nav}: RootState) => getCurrentRouteName(nav) !== ROUTE;

// Until the offer has loaded, its steps may be those that the store sold before.
const ignoresPresses = (state: RootState) => state.offer.currentOfferLoading || isCovered(state);

const hasLeft = ({nav}: RootState, {key}: Builder) => !findRoute(nav, key);

export const handleCloseOffer = () =>
  inBuilder(({key, progress}) => (dispatch, getState, {analytics, nav}) => {
    if (isCovered(getState())) return;
    dispatch(analytics.logEvent(EVENTS.CLOSE_OFFER(progress)));
    dispatch(nav.back({key}));
  });

const handleAddToCart = () =>
  inBuilder(
    builder =>
      (dispatch, getState, {analytics, nav}) =>
        dispatch(
          offerActions.addOfferToCart(false, () => {
            dispatch(analytics.logEvent(EVENTS.ADD_TO_CART_OFFER(builder.progress)));
            if (!hasLeft(getState(), builder)) dispatch(nav.navigate('Menu'));
          }),
        ),
  );

const handleBuyNow = () =>
  inBuilder(
    builder =>
      (dispatch, getState, {analytics, nav}) =>
        dispatch(
          offerActions.addOfferToCart(true, () => {
            dispatch(analytics.logEvent(EVENTS.ADD_TO_CART_OFFER(builder.progress, true)));
            dispatch(analytics.logEvent(EVENTS.GO_TO_CART_OFFER(builder.progress)));
            if (hasLeft(getState(), builder)) return;
            // Going back from the checkout leads home, and not to the finished offer.
            dispatch(nav.navigate('Home'));
            dispatch(nav.navigate('Cart'));
          }),
        ),
  );

const handleModify = () =>
  inBuilder(builder => (dispatch, getState, {analytics}) => {
    const {cartIndex, replaceOfferFromCartCallback: onReplaced} = builder.params;
    if (cartIndex === undefined) return undefined;

    const state = getState();
    const page = isModalLocationCheckout(state.nav) ? CHECKOUT : 'Cart';
    dispatch(analytics.logEvent(EVENTS.MODIFY_PRODUCT(EDIT_PERSONALIZE, page, state.offer.currentOffer.name)));
    return dispatch(offerActions.replaceOfferFromCart(cartIndex, {onReplaced}));
  });

const removeFromMonitor = (index: number) =>
  inBuilder(({key, params, progress}) => (dispatch, getState, {analytics, nav}) => {
    void dispatch(offerActions.cleanCurrentStep({index}));
    dispatch(analytics.logEvent(EVENTS.FINISH_OFFER(progress)));
    // Without an optional choice the offer is still complete, so its monitor stays.
    if (stepsSelector(getState(), params).stepsCompleted) dispatch(nav.setParams(key, {currentStep: index}));
    else dispatch(nav.navigate(ROUTE, {...params, currentStep: index, isWasRemovedOnMonitor: true}));
  });

const handleCleanStep =
  (row: {index: number; name?: string}): Thunk =>
  (dispatch, getState, {dialog}) => {
    const remove = () => dispatch(removeFromMonitor(row.index));
    const isOptional = getState().offer.currentOffer.groups?.[row.index]?.optionalStep;
    dispatch(dialog.showDialog(getDialog(dialogNames.OB_REMOVE_ITEM)(remove, {...row, isOptional})));
  };

const monitorActions: MonitorActions = {handleAddToCart, handleBuyNow, handleModify, handleCleanStep};

const handleOfferMonitor =
  (isModify?: boolean): Thunk =>
  (dispatch, getState, {nav}) => {
    const {currentOffer, priceError, priceLoading} = getState().offer;
    if (priceError && !priceLoading) void dispatch(offerActions.calculateOfferPrice());
    dispatch(
      nav.navigate('Modal', {
        content: <OfferMonitor actions={monitorActions} currentOffer={currentOffer} isModify={isModify} />,
        wrapperModalProps: {title: currentOffer.name, shouldShowClose: true},
      }),
    );
  };

/** Shows a step, closing any card. The monitor also opens as soon as a choice removed there has been replaced. */
const showStep = (currentStep: number, {openMonitor = false, isPassive = false} = {}) =>
  inBuilder(({params, progress, stepsCompleted}) => (dispatch, _getState, {analytics, nav}) => {
    const opensMonitor = openMonitor || (params.isWasRemovedOnMonitor && stepsCompleted);
    const isWasRemovedOnMonitor = params.isWasRemovedOnMonitor && !opensMonitor;
    dispatch(analytics.logEvent(EVENTS.FINISH_OFFER(progress, isPassive)));
    dispatch(nav.navigate(ROUTE, {...params, currentStep, isWasRemovedOnMonitor}));
    if (opensMonitor) dispatch(handleOfferMonitor(params.isModify));
  });

const getNextStep = ({params, lastStep}: Builder) => Math.min(params.currentStep + 1, lastStep);

const goOn = (builder: Builder) =>
  showStep(getNextStep(builder), {
    openMonitor: builder.params.currentStep === builder.lastStep && builder.stepsCompleted,
  });

export const handleStep =
  (index: number): Thunk<unknown> =>
  (dispatch, getState) =>
    ignoresPresses(getState()) || dispatch(showStep(index));

export const handleContinue = () =>
  inBuilder(builder => (dispatch, getState) => ignoresPresses(getState()) || dispatch(goOn(builder)));

/** Removes the step's choice, chooses a product that has nothing to choose from, or opens its card. */
export const handleProduct = (index: number) =>
  inBuilder(builder => (dispatch, getState) => {
    const state = getState();
    const {currentStep} = builder.params;
    const product = stepProductsSelector(state, builder.params)[index];
    if (!product || ignoresPresses(state)) return;

    if (product.isComplete) {
      void dispatch(offerActions.cleanCurrentStep({index: currentStep}));
      dispatch(showStep(currentStep));
      return;
    }
    if (!dispatch(passAlcoholGate(product))) return;

    // `builder` is from before the choice: the one that completes the offer doesn't open the monitor by itself.
    if (!isPizza(product.menuableType) && !product.variants) {
      void dispatch(offerActions.addCurrentStepItem(currentStep, {id: product.id, menuableId: product.menuableId}));
      dispatch(goOn(builder));
      return;
    }
    const onChosen = () =>
      dispatch(showStep(getNextStep(builder), {openMonitor: builder.stepsCompleted, isPassive: true}));
    dispatch(openStepCard(product, currentStep, onChosen));
  });
