import {isDispatchNotesRequired} from '@/app/components/DispatchMethods/constants';
import {useSubmitScheduledOrder} from '@/app/components/DispatchMethods/useSubmitScheduledOrder';
import {isUserAddress} from '@/app/screens/Auth/screens/EnterAddress/helpers';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {EVENTS} from '@/store/analytics/events';
import auth from '@/store/auth/actions';
import delivery from '@/store/delivery/actions';
import {isDelivery} from '@/store/delivery/methods';
import {isDispatchDisabled} from '@/store/delivery/rules';
import {takesNoOrders} from '@/store/delivery/selectors';
import {isButtonToGoToCheckout} from '@/store/delivery/tabs';
import type {Thunk} from '@/store/types';
import {hasValidAddress} from '@/utils/addresses';

import type {AddressForm} from './form';
import {strings} from './texts';
import type {DispatchSections} from './useDispatchSections';

/** What follows once the choice is in force. The address replaces the saved one of its kind, if there is one. */
const finishChoice =
  ({address, choice, details, currentKind}: AddressForm): Thunk =>
  (dispatch, getState, {analytics}) => {
    const kind = currentKind ?? details.kind;
    if (kind) {
      const {id: _id, ...place} = address;
      const values = {...place, ...details, kind};
      const saved = getState().auth.addresses.find(other => other.kind === kind);
      void dispatch(saved ? auth.updateAddress({...values, id: saved.id}) : auth.createAddress(values));
    }
    if (isDelivery(choice.type)) void dispatch(delivery.getCurrentLocation());
    dispatch(analytics.logEvent(EVENTS.CONFIRM_ADDRESS({currentRoute: 'EditAddress'})));
  };

interface Options {
  sections: DispatchSections;
  goToCart?: boolean;
}

/** The state of the confirm button, and what pressing it does. */
export const useConfirmation = (form: AddressForm, {sections, goToCart}: Options) => {
  const dispatch = useDispatch();
  const loading = useSelector(state => state.delivery.changeStoreLoading);
  const isClosed = useSelector(state => takesNoOrders(state, form.choice));
  const isFromCheckout = useSelector(state => isButtonToGoToCheckout(state.nav));

  const {address, choice, details, slot} = form;
  const {store, type} = choice;
  const isDeliveryAddress = isUserAddress(address.textAddress);

  const {isTimeMissing, showError, setShowError, handleSubmit} = useSubmitScheduledOrder({store, slot}, () => {
    if (!store || !type) return;
    const kind = details.kind || form.currentKind || address.kind;
    const active = {...address, ...details, kind};
    const onApplied = () => dispatch(finishChoice(form));
    const route = goToCart || isFromCheckout ? 'Cart' : 'Home';
    void dispatch(delivery.changeDelivery({store, type}, active, {slot, route, onApplied}));
  });

  const isIncomplete = isDispatchDisabled({
    selectedStore: choice,
    streetNumber: address.streetNumber,
    isDeliveryAddress,
    isDispatchNotesRequired,
    deliveryDetails: details,
    openDispatchMethods: sections.open,
    dispatchMethods: sections.all,
  });
  const hasStores = Boolean(sections.selected);
  const canChoose = hasStores && !sections.closedStore;
  const isAddressComplete = hasValidAddress(address);

  const getError = () => {
    if (!canChoose) return undefined;
    if (!isAddressComplete) return strings.PICK_ADDRESS();
    return store && !isClosed && (showError || isTimeMissing) ? strings.CHOOSE_DELIVERY_TIME() : undefined;
  };

  return {
    isDeliveryAddress,
    showError,
    setShowError,
    isShown: hasStores && (isDeliveryAddress || !isDelivery(sections.activeTab)),
    button: {
      title: isFromCheckout ? strings.CONFIRM_AND_CHECKOUT() : strings.CONFIRM(),
      error: getError(),
      disabled: !canChoose || !isAddressComplete || isIncomplete || isTimeMissing,
      loading,
      onPress: handleSubmit,
    },
  };
};
