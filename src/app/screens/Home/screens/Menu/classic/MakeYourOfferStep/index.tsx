import {useState} from 'react';

import {FailedOffer} from '@/app/components/FailedOffer';
import {Loader} from '@/app/components/Loader';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import {useLoadStatus} from '@/app/useLoadStatus';
import {useSelector} from '@/app/useSelector';
import {strings} from '@/config/texts/app';
import offerActions from '@/store/offer/actions';
import {isRealPizza} from '@/utils/products';

import {OfferStepItems} from './OfferStepItems';
import {OfferStepPizza} from './OfferStepPizza';
import {getStepBackgroundImage} from './backgrounds';
import {groupSelector, isPizzaGroup, loadStep, needsLoading} from './loading';

/** One step of an offer on a screen of its own. The last one adds the offer to the cart, or replaces the edited line. */
const MakeYourOfferStep = ({navigation, params: initialParams}: ScreenProps<'MakeYourOfferStep'>) => {
  const [params] = useState(initialParams);
  const {offerId, currentStep, cartIndex = -1} = params;
  const dispatch = useDispatch();
  const {offer, group} = useSelectorWhileOpen(state => ({
    offer: state.offer.currentOffer,
    group: groupSelector(state, params),
  }));
  const skip = useSelector(state => !needsLoading(state, params));
  const {status, retry} = useLoadStatus({load: () => dispatch(loadStep(params)), skip});

  const isEditing = cartIndex >= 0;
  const isLoading = status === 'loading';
  const first = group?.productOfferGroups[0];
  // A pizza that is built from nothing has no recipe to wait for.
  if (isLoading && (currentStep === 0 || isEditing || isRealPizza(first?.menuable.category))) {
    return <Loader pizzaBox />;
  }
  if (status === 'failed' || status === 'offline') {
    return <FailedOffer isUnavailable={false} onBack={navigation.goBack} onRetry={retry} />;
  }
  if (status === 'unavailable' || !group || !(first || group.optionalStep)) {
    return <FailedOffer isUnavailable onBack={navigation.goBack} onRetry={retry} />;
  }

  const {offerStepsLabels = [], name = params.title} = offer;
  const isLast = currentStep === offerStepsLabels.length - 1;
  const lastLabel = isEditing ? strings.EDIT() : strings.FINISH();

  const handlePress = () => {
    if (isLast) void dispatch(isEditing ? offerActions.replaceOfferFromCart(cartIndex) : offerActions.addOfferToCart());
    else navigation.push('MakeYourOfferStep', {offerId, currentStep: currentStep + 1, cartIndex, title: name});
  };

  const step = {
    group,
    offerId,
    currentStep,
    backgroundImage: getStepBackgroundImage(first?.menuable.category),
    pictures: group.pictures,
    withStepIndicator: true,
    stepIndicatorLabels: offerStepsLabels,
    buttonLabel: isLast ? lastLabel : strings.NEXT(),
    onPress: handlePress,
  };
  return isPizzaGroup(group) ? (
    <OfferStepPizza {...step} customizable={offer.customizable} inheritedLoading={isLoading} />
  ) : (
    <OfferStepItems {...step} />
  );
};

export default MakeYourOfferStep;
