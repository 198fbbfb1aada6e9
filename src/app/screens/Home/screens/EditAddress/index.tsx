import {useState} from 'react';

import {DispatchMethods} from '@/app/components/DispatchMethods';
import {ClosedStoreCard} from '@/app/components/DispatchMethods/ClosedStoreCard';
import {AddressSuggestions} from '@/app/components/UserAddresses';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import delivery from '@/store/delivery/actions';
import {isDelivery} from '@/store/delivery/methods';
import {pickUpPointSelector} from '@/store/delivery/selectors';
import type {DispatchTab} from '@/store/delivery/types';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';
import menu from '@/store/menu/actions';
import {hasValidAddress} from '@/utils/addresses';

import {EditAddressLayout} from './EditAddressLayout';
import {useAddressForm} from './useAddressForm';
import {useConfirmation} from './useConfirmation';
import {useDispatchSections} from './useDispatchSections';

/** Where the customer settles the address, the store, the dispatch method and the time of their order. */
const EditAddress = ({navigation, params: {showCloseButton, onCloseButton, goToCart}}: ScreenProps<'EditAddress'>) => {
  const dispatch = useDispatch();
  const isLoadingAddresses = useSelector(({auth}) => auth.addressesLoading && auth.addresses.length === 0);
  const isLogged = useSelector(isLoggedUserSelector);
  const hasAddress = useSelector(state => hasValidAddress(state.auth.activeAddress));
  // As it was on opening: a later change would preselect again.
  const [selectedPointId] = useState(useSelector(pickUpPointSelector));

  const {form, isOpen, isLocating, suggestions, handlers} = useAddressForm();
  const sections = useDispatchSections(form);
  const confirmation = useConfirmation(form, {sections, goToCart});

  const handleTabPress = (tab: DispatchTab) => {
    dispatch(delivery.setDispatchMethod(tab));
    confirmation.setShowError(false);
  };

  const giveUp = () => {
    dispatch(delivery.discardChoice());
    onCloseButton?.();
  };

  const handleClose = () => {
    if (showCloseButton && !hasAddress) {
      dispatch(dialog.showDialog(getDialog(dialogNames.EXIT_WITHOUT_ENTERING_ADDRESS)(giveUp)));
    } else {
      giveUp();
      dispatch(menu.cleanSelectedMenuItem());
      navigation.goBack();
    }
  };

  const renderStores = () =>
    sections.closedStore ? (
      <ClosedStoreCard store={sections.closedStore} />
    ) : (
      <DispatchMethods
        clearTextInput={() => handlers.onChangeText('')}
        details={form.details}
        dispatchMethods={sections.open}
        isDeliveryAddress={confirmation.isDeliveryAddress}
        isDeliveryDisabled={sections.tabs.some(({name, isDisabled}) => isDisabled && isDelivery(name))}
        isLogged={isLogged && !isLoadingAddresses}
        loading={sections.loading}
        onChangeStore={handlers.onChangeStore}
        onDeliveryDetailsChange={handlers.onDeliveryDetailsChange}
        onScheduledTime={handlers.onScheduledTime}
        orderCoordinates={form.address.storeId ? undefined : form.address}
        selectedAddress={form.address}
        selectedPointId={selectedPointId}
        selectedSection={sections.selected}
        setShowError={confirmation.setShowError}
      />
    );

  return (
    <EditAddressLayout
      activeTab={sections.activeTab}
      confirm={confirmation.isShown ? confirmation.button : undefined}
      form={form}
      handlers={handlers}
      isLocating={isLocating}
      onClose={handleClose}
      onTabPress={handleTabPress}
      tabs={sections.tabs}
    >
      {form.mode === 'stores' && isOpen && renderStores()}
      {form.mode === 'suggestions' && (
        <AddressSuggestions
          {...suggestions}
          loading={isLoadingAddresses}
          onAddressSelected={handlers.onAddressSelected}
        />
      )}
    </EditAddressLayout>
  );
};

export default EditAddress;
