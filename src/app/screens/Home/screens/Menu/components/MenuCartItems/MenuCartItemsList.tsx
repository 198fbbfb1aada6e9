import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {cartItemKeyExtractor} from '@/app/screens/Home/components/CartItem/key';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import cartActions from '@/store/cart/actions';
import {cartOfferItemSelector} from '@/store/cart/selectors';
import type {Promotion} from '@/store/offer/types';

import {MenuCartItem} from './MenuCartItem';

interface Props {
  offer: Promotion;
  /** A line can be reopened in the order builder. */
  canModify?: boolean;
  style?: StyleProp<ViewStyle>;
}

const Gap = () => <View style={styles.gap} />;

const MenuCartItemsList = ({offer, canModify = false, style}: Props) => {
  const dispatch = useDispatch();
  const cartItems = useSelector(state => cartOfferItemSelector(state, {item: offer}));
  const pricesLoading = useSelector(({cart}) => cart.pricesLoading);

  return (
    <SwipeToDeleteList
      ItemSeparatorComponent={Gap}
      canModify={canModify}
      containerStyle={styles.row}
      data={cartItems}
      disabled={pricesLoading}
      keyExtractor={cartItemKeyExtractor}
      renderItem={MenuCartItem}
      style={style}
      onDeleteItem={line => dispatch(cartActions.removeAllCartItem(line))}
    />
  );
};

export default MenuCartItemsList;

const styles = StyleSheet.create({
  row: {borderWidth: 1, borderColor: colors.oceanGreen, borderRadius: 4},
  gap: {height: 16},
});
