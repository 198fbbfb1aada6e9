import {useEffect, useEffectEvent, useLayoutEffect, useState} from 'react';

import {FailedOffer} from '@/app/components/FailedOffer';
import {Loader} from '@/app/components/Loader';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useSelectorWhileOpen} from '@/app/navigation/useSelectorWhileOpen';
import {useDispatch} from '@/app/useDispatch';
import offerActions from '@/store/offer/actions';
import {knownOfferSelector} from '@/store/offer/selectors';
import type {RootState} from '@/store/types';

import {OfferSteps} from './OfferSteps';
import {preloadCards} from './cards';
import {handleCloseOffer} from './flow';

const getStatus = ({offer}: RootState, offerId: number) => {
  if (offer.currentOfferLoading) return 'loading';
  if (offer.currentOffer.id === offerId) return 'loaded';
  // The back end refuses an offer that this store no longer sells, and asking again wouldn't help.
  return offer.currentOfferError === 'CLIENT_ERROR' ? 'unavailable' : 'failed';
};

/** Leads the customer through an offer, one step at a time, for a new cart line or to change one. */
const OrderBuilder = ({navigation, params}: ScreenProps<'OrderBuilder'>) => {
  const {offerId, currentStep, cartIndex = -1, groupProducts, isWasRemovedOnMonitor = false} = params;
  const dispatch = useDispatch();
  const {status, known} = useSelectorWhileOpen(state => ({
    status: getStatus(state, offerId),
    known: cartIndex < 0 ? knownOfferSelector(state, offerId) : undefined,
  }));
  const needsLoading = cartIndex >= 0 || status !== 'loaded';
  // The screen subscribes to the store only after its first paint, which would show an error or another line's choices.
  const [isStarting, setStarting] = useState(needsLoading);

  const handleConnectivity = () =>
    void dispatch(
      cartIndex >= 0
        ? offerActions.setOfferFromCart({cartIndex, offerId, groupProducts})
        : offerActions.getOffer(offerId, currentStep),
    );

  const open = useEffectEvent(() => {
    if (needsLoading) handleConnectivity();
    setStarting(false);
  });
  // eslint-disable-next-line react-hooks/set-state-in-effect -- the re-render has to come before the first paint
  useLayoutEffect(() => open(), [offerId, cartIndex]);

  useEffect(() => {
    navigation.setParams({handleCloseOffer: () => void dispatch(handleCloseOffer())});
    preloadCards();
  }, [dispatch, navigation]);

  const isLoading = isStarting || status === 'loading';
  if (isLoading && !known) return <Loader pizzaBox />;
  if (!isLoading && status !== 'loaded') {
    return (
      <FailedOffer isUnavailable={status === 'unavailable'} onBack={navigation.goBack} onRetry={handleConnectivity} />
    );
  }
  return (
    <OfferSteps
      currentStep={currentStep}
      known={isLoading ? known : undefined}
      wasRemovedOnMonitor={isWasRemovedOnMonitor}
    />
  );
};

export default OrderBuilder;
