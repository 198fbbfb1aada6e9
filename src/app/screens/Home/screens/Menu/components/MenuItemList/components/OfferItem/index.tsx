import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {lazyComponent} from '@/app/components/lazyComponent';
import {openOffer} from '@/app/screens/Home/screens/Menu/openers';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {cartOfferItemSelector} from '@/store/cart/selectors';
import type {Promotion} from '@/store/offer/types';

import {OfferItemDetails} from './components/OfferItemDetails';

const OfferItemCartItems = lazyComponent(() => import('./OfferItemCartItems'));

/** An offer's card while the order builder is off. It opens the offer without asking for an address. */
export const OfferItem = memo(({item}: {item: Promotion}) => {
  const dispatch = useDispatch();
  const isInCart = useSelector(state => cartOfferItemSelector(state, {item}).length > 0);
  return (
    <View style={styles.card}>
      <OfferItemDetails item={item} onAddOffer={() => dispatch(openOffer(item))} />
      {isInCart && <OfferItemCartItems offer={item} />}
    </View>
  );
});
OfferItem.displayName = 'OfferItem';

const styles = StyleSheet.create({
  card: {marginTop: 10, borderRadius: 5, backgroundColor: colors.white},
});
