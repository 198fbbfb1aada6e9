import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {SwipeToDeleteList} from '@/app/components/SwipeToDeleteList';
import {useLineList} from '@/app/screens/Home/components/CartItem/useLineList';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {cartOfferItemSelector} from '@/store/cart/selectors';
import type {Promotion} from '@/store/offer/types';

import {MenuCartItem} from './MenuCartItem';

interface Props {
  offer: Promotion;
  style?: StyleProp<ViewStyle>;
}

const Gap = () => <View style={styles.gap} />;

const MenuCartItemsList = ({offer, style}: Props) => {
  const lines = useSelector(state => cartOfferItemSelector(state, {item: offer}));
  return (
    <SwipeToDeleteList
      {...useLineList(lines)}
      ItemSeparatorComponent={Gap}
      containerStyle={styles.row}
      renderItem={MenuCartItem}
      style={style}
    />
  );
};

export default MenuCartItemsList;

const styles = StyleSheet.create({
  row: {borderWidth: 1, borderColor: colors.oceanGreen, borderRadius: 4},
  gap: {height: 16},
});
