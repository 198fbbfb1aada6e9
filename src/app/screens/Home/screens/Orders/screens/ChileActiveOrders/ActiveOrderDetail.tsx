import {memo, useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import {spacingTokens} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {isDigitalDispatch} from '@/store/cart/selectors';
import {isDelivery} from '@/store/delivery/methods';
import {isFornocarInfo} from '@/store/order/progress';
import {isUnpaid} from '@/store/order/status';
import type {Order} from '@/store/order/types';
import {shouldShowDispatchTrack} from '@/store/settings/flags';

import {OnlinePaymentStatus} from '../../components/OnlinePaymentStatus';
import {OrderCard} from '../../components/OrderCard';
import {OrderHead} from '../../components/OrderHead';
import {WebloyaltyBanner} from '../../components/WebloyaltyBanner';
import {getOrderStore} from '../../selectors';

import {DeliveryInformation} from './DeliveryInformation';
import {DispatchTrackWebView} from './DispatchTrackWebView';
import {OrderPaymentSummary} from './OrderPaymentSummary';

interface PlacedOrderProps {
  order: Order;
  setOnMap: (isOnMap: boolean) => void;
}

const PlacedOrder = memo(function PlacedOrder({order, setOnMap}: PlacedOrderProps) {
  const {id, status, dispatchMethod, hotspotId, externalDeliveryOrder, userAddress, apartmentDetails} = order;
  const store = useSelector(state => getOrderStore(state, order));
  const isTracked = useFlag(() => shouldShowDispatchTrack(status, externalDeliveryOrder?.type));

  return (
    <>
      <OrderCard>
        <OrderHead hasMap={isTracked} order={order} store={store} />
        {isTracked && <DispatchTrackWebView orderId={id} setOnMap={setOnMap} />}
      </OrderCard>
      {!isDigitalDispatch(order.items) && (
        <DeliveryInformation
          apartmentDetails={apartmentDetails}
          isBrought={isDelivery(dispatchMethod) || isFornocarInfo(hotspotId, dispatchMethod)}
          store={store}
          userAddress={userAddress}
        />
      )}
      <OrderPaymentSummary order={order} />
      <WebloyaltyBanner />
    </>
  );
});

/** The page of one order. */
export const ActiveOrderDetail = memo(function ActiveOrderDetail({order}: {order: Order}) {
  const [isOnMap, setOnMap] = useState(false);

  return (
    <ScrollView
      nestedScrollEnabled
      bounces={false}
      contentContainerStyle={styles.page}
      overScrollMode="never"
      scrollEnabled={!isOnMap}
      showsVerticalScrollIndicator={false}
      tabIndex={0}
    >
      {isUnpaid(order.status) ? (
        <OrderCard>
          <OnlinePaymentStatus order={order} />
        </OrderCard>
      ) : (
        <PlacedOrder order={order} setOnMap={setOnMap} />
      )}
    </ScrollView>
  );
});

const {SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({page: {gap: SPACING_MD, padding: SPACING_MD, paddingBottom: SPACING_LG}});
