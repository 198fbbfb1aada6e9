import {useState} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import {RefreshControl} from '@/app/components/RefreshControl';
import {spacingTokens} from '@/app/styles';
import type {Order} from '@/store/order/types';

import {ActiveOrderCard} from './ActiveOrderCard';
import {OrderCanceledCard} from './OrderCanceledCard';
import type {CanceledOrder} from './useCanceledOrder';

interface Props {
  orders: Order[];
  /** Shown in place of the orders. */
  canceledOrder: CanceledOrder | null;
  refreshing: boolean;
  onRefresh: () => void;
}

export const ActiveOrdersView = ({orders, canceledOrder, refreshing, onRefresh}: Props) => {
  const [isOnMap, setOnMap] = useState(false);

  return (
    <ScrollView
      contentContainerStyle={styles.list}
      refreshControl={<RefreshControl enabled={!isOnMap} refreshing={refreshing} onRefresh={onRefresh} />}
      scrollEnabled={!isOnMap}
      showsVerticalScrollIndicator={false}
    >
      {canceledOrder ? (
        <OrderCanceledCard {...canceledOrder} />
      ) : (
        orders.map(order => <ActiveOrderCard key={order.id} order={order} setOnMap={setOnMap} />)
      )}
    </ScrollView>
  );
};

const {SPACING_SM, SPACING_MD, SPACING_LG} = spacingTokens;

const styles = StyleSheet.create({
  list: {gap: SPACING_MD, paddingHorizontal: SPACING_SM, paddingTop: SPACING_MD, paddingBottom: SPACING_LG},
});
