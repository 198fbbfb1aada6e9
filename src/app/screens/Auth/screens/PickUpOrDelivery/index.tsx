import {useEffect, useEffectEvent, useReducer, useState} from 'react';

import {DispatchMethods} from '@/app/components/DispatchMethods';
import {ClosedStoreCard} from '@/app/components/DispatchMethods/ClosedStoreCard';
import {NoStores} from '@/app/components/DispatchMethods/NoStores';
import {OutOfCoverageCard} from '@/app/components/DispatchMethods/OutOfCoverageCard';
import {isDispatchNotesRequired} from '@/app/components/DispatchMethods/constants';
import {useSubmitScheduledOrder} from '@/app/components/DispatchMethods/useSubmitScheduledOrder';
import {Loader} from '@/app/components/Loader';
import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {isUserAddress} from '@/app/screens/Auth/screens/EnterAddress/helpers';
import {useBeforePaintEffect} from '@/app/useBeforePaintEffect';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import analytics from '@/store/analytics/actions';
import {EVENTS} from '@/store/analytics/events';
import auth from '@/store/auth/actions';
import {hasCurrentUserSelector} from '@/store/auth/selectors';
import delivery from '@/store/delivery/actions';
import {getOpenDispatchMethods, isDispatchDisabled} from '@/store/delivery/rules';
import {dispatchMethodsSelector, failedTabsSelector, takesNoOrders} from '@/store/delivery/selectors';
import type {DeliveryDetails, DraftChoice} from '@/store/delivery/types';
import {hasCoordinates, type ScheduledDelivery} from '@/utils/addresses';

import {PickUpOrDeliveryView} from './PickUpOrDeliveryView';

const changeDetails = (details: DeliveryDetails, changes: DeliveryDetails) => ({...details, ...changes});

/** Confirms how an address is served: by home delivery if a store delivers there, and otherwise by pick-up. */
const PickUpOrDelivery = ({navigation}: ScreenProps<'PickUpOrDelivery'>) => {
  const dispatch = useDispatch();
  const address = useSelector(state => state.auth.loginAddress ?? state.auth.activeAddress);
  const hasUser = useSelector(hasCurrentUserSelector);
  const dispatchMethods = useSelector(dispatchMethodsSelector);
  const deliveryStore = useSelector(state => state.delivery.deliveryStore);
  const isConfirming = useSelector(state => state.delivery.changeStoreLoading);
  const loading = useSelector(({delivery: slice}) => slice.deliveryStoreLoading || slice.pointDeliveryStoresLoading);
  const hasFailed = useSelector(state => failedTabsSelector(state).length > 0) && dispatchMethods.length === 0;
  const [selectedStore, setSelectedStore] = useState<DraftChoice>({store: null, type: null});
  const [deliveryDetails, changeDeliveryDetails] = useReducer(changeDetails, {
    apartmentDetails: address.apartmentDetails ?? '',
    dispatchNote: address.dispatchNote ?? '',
  });
  const [slot, setSlot] = useState<ScheduledDelivery>({});

  // Before the effects of the dispatch section, which write to the store.
  useBeforePaintEffect(() => {
    dispatch(delivery.beginChoice());
    return () => dispatch(delivery.endChoice());
  }, [dispatch]);

  useEffect(() => {
    if (hasUser) void dispatch(auth.getUserAddresses());
  }, [dispatch, hasUser]);

  const updateStores = useEffectEvent(() => {
    if (hasCoordinates(address)) void dispatch(delivery.findStores(address));
  });
  useBeforePaintEffect(() => {
    updateStores();
  }, [address.latitude, address.longitude]);

  const [section] = dispatchMethods;
  const isClosed = useSelector(state => takesNoOrders(state, selectedStore));
  const {store, type} = selectedStore;
  const {showError, setShowError, handleSubmit} = useSubmitScheduledOrder({store, slot}, () => {
    if (!store || !type) return;
    const onApplied = () => dispatch(analytics.logEvent(EVENTS.CONFIRM_ADDRESS({currentRoute: 'PickUpOrDelivery'})));
    const active = {...address, ...deliveryDetails};
    void dispatch(delivery.changeDelivery({store, type}, active, {slot, route: 'Home', onApplied}));
  });

  if (loading) return <Loader pizzaBox />;

  const gotoModifyLocation = () => navigation.pop(2);
  const isDeliveryAddress = isUserAddress(address.textAddress);
  const openSections = getOpenDispatchMethods(dispatchMethods, deliveryStore);

  const renderBody = () => {
    if (hasFailed) return <NoStores address={address} />;
    if (!section) return <OutOfCoverageCard goBack={gotoModifyLocation} />;
    if (openSections.length === 0) return <ClosedStoreCard store={deliveryStore} />;
    return (
      <DispatchMethods
        details={deliveryDetails}
        dispatchMethods={openSections}
        isDeliveryAddress={isDeliveryAddress}
        onChangeStore={setSelectedStore}
        onDeliveryDetailsChange={changeDeliveryDetails}
        onScheduledTime={setSlot}
        orderCoordinates={{latitude: address.latitude, longitude: address.longitude}}
        selectedSection={section}
        setShowError={setShowError}
      />
    );
  };

  return (
    <PickUpOrDeliveryView
      disabledBtn={
        isClosed ||
        isDispatchDisabled({
          selectedStore,
          streetNumber: address.streetNumber,
          isDeliveryAddress,
          isDispatchNotesRequired,
          deliveryDetails,
          openDispatchMethods: openSections,
          dispatchMethods,
        })
      }
      gotoModifyLocation={gotoModifyLocation}
      isConfirming={isConfirming}
      isTimeMissing={showError}
      onConfirm={hasFailed ? undefined : handleSubmit}
      orderLocation={address.textAddress}
    >
      {renderBody()}
    </PickUpOrDeliveryView>
  );
};

export default PickUpOrDelivery;
