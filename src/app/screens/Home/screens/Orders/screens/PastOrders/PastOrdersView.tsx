import {ActivityIndicator, FlatList, StyleSheet, View} from 'react-native';

import {RefreshControl} from '@/app/components/RefreshControl';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors, spacingTokens} from '@/app/styles';
import {isChile} from '@/config/country';
import type {Order, OrderItem} from '@/store/order/types';

import {CompactPastOrderCard} from './CompactPastOrderCard';
import {PastOrderCard} from './PastOrderCard';

interface Props {
  orders: Order[];
  refreshing: boolean;
  /** The next page is loading. */
  isPaging: boolean;
  onRefresh: () => void;
  onEndReached: () => void;
  onRepeatOrder: (lines: OrderItem[]) => void;
}

const Card = isChile ? CompactPastOrderCard : PastOrderCard;

export const PastOrdersView = ({orders, refreshing, isPaging, onRefresh, onEndReached, onRepeatOrder}: Props) => (
  <FlatList
    ListFooterComponent={
      // A fixed height, because every change of length fires `onEndReached` again and would retry a failed page forever.
      <View style={styles.footer}>
        {isPaging && <ActivityIndicator aria-label={accessibleNames.loading} color={colors.basil500} />}
      </View>
    }
    contentContainerStyle={styles.list}
    data={orders}
    keyExtractor={({id}) => String(id)}
    refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
    renderItem={({item}) => (
      <View style={styles.item}>
        <Card order={item} onRepeatOrder={onRepeatOrder} />
      </View>
    )}
    showsVerticalScrollIndicator={false}
    onEndReached={onEndReached}
    onEndReachedThreshold={0.5}
  />
);

const {SPACING_MD, SPACING_XL} = spacingTokens;

const styles = StyleSheet.create({
  // Chile's tab bar brings its own margin.
  list: {paddingHorizontal: SPACING_MD, paddingTop: isChile ? 0 : SPACING_MD},
  item: {paddingBottom: SPACING_MD},
  footer: {height: SPACING_XL},
});
