import {useStore} from 'react-redux';

import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {usePaymentMethodValid} from '@/app/usePaymentMethodValid';
import {useSelector} from '@/app/useSelector';
import {useStableCallback} from '@/app/useStableCallback';
import {isPortugal} from '@/config/country';
import {shouldShowMinPriceRequired, wantsElectronicBillSelector} from '@/store/checkout/selectors';
import order from '@/store/order/actions';
import {paymentMethodSelector} from '@/store/payment/selectors';
import type {RootState} from '@/store/types';

import {useConsent} from './consent';

export interface Reveal {
  /** These scroll to what stops the order. */
  showConsent: () => void;
  showMinPriceWarning: () => void;
}

const hasBillDetails = ({auth, cart}: RootState) =>
  Boolean(isPortugal ? cart.electronicBillInput : auth.currentUser?.company);

/** The state of the price button, and what pressing it does. */
export const useCart = ({showConsent, showMinPriceWarning}: Reveal) => {
  const dispatch = useDispatch();
  const {getState} = useStore<RootState>();
  const navigation = useScreenNavigation();
  const [privacyPolicies] = useConsent();
  const method = useSelector(paymentMethodSelector);
  const {paymentMethodValid} = usePaymentMethodValid(method);
  const loading = useSelector(state => state.cart.loadingOrder);
  const isEmpty = useSelector(({cart}) => !cart.prices.quantity);
  const lacksBillDetails = useSelector(state => wantsElectronicBillSelector(state) && !hasBillDetails(state));

  /** Scrolls or navigates to whatever blocks the order. Returns false if nothing does. */
  const showObstacle = (): boolean => {
    const state = getState();
    if (!privacyPolicies) showConsent();
    else if (shouldShowMinPriceRequired(state).showMinPriceRequired) showMinPriceWarning();
    else if (!state.delivery.selectedStore) navigation.navigate('EditAddress', {goToCart: true});
    else return false;
    return true;
  };

  const handlePressPriceButton = useStableCallback(() => {
    const state = getState();
    if (state.cart.pricesLoading || showObstacle()) return;
    const {freeGarlicSauces} = state.cart;
    // In Portugal a bill needs only a tax number, so there may be no company.
    const company = wantsElectronicBillSelector(state) ? state.auth.currentUser?.company : undefined;
    void dispatch(order.validateOrder({privacyPolicies, freeGarlicSauces, ...(company && {companyId: company.id})}));
  });

  return {
    loading,
    disableConfirmButton: loading || isEmpty || !method || !paymentMethodValid || lacksBillDetails,
    handlePressPriceButton,
  };
};
