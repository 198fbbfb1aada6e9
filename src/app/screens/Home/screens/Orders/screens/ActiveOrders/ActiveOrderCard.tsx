import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isUnpaid, orderStatus} from '@/store/order/status';
import type {Order} from '@/store/order/types';

import {OnlinePaymentStatus} from '../../components/OnlinePaymentStatus';
import {OrderCard} from '../../components/OrderCard';
import {OrderHead} from '../../components/OrderHead';
import {WebloyaltyBanner} from '../../components/WebloyaltyBanner';
import {getOrderStore} from '../../selectors';

import {DeliveryTrackingMap} from './DeliveryTrackingMap';
import {OrderDetail} from './OrderDetail';
import {OrderStoreInfo} from './OrderStoreInfo';
import {toPosition} from './trackingRegion';

interface Props {
  order: Order;
  setOnMap: (isOnMap: boolean) => void;
}

const PlacedOrder = ({order, setOnMap}: Props) => {
  const {status, trackingInfo, userAddress} = order;
  const store = useSelector(state => getOrderStore(state, order));
  const courier = status === orderStatus.DELIVERY && toPosition(trackingInfo);

  return (
    <>
      <OrderHead hasMap={!!courier} order={order} store={store} />
      <View style={styles.sections}>
        {courier && (
          <DeliveryTrackingMap
            address={userAddress}
            courier={courier}
            queueSize={trackingInfo?.queueSize}
            setOnMap={setOnMap}
            store={toPosition(store?.coordinate)}
          />
        )}
        <OrderDetail order={order} />
        <WebloyaltyBanner />
        {store && <OrderStoreInfo store={store} />}
      </View>
    </>
  );
};

export const ActiveOrderCard = memo(function ActiveOrderCard(props: Props) {
  return (
    <OrderCard>
      {isUnpaid(props.order.status) ? <OnlinePaymentStatus order={props.order} /> : <PlacedOrder {...props} />}
    </OrderCard>
  );
});

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({sections: {paddingHorizontal: SPACING_MD, paddingBottom: SPACING_XS}});
