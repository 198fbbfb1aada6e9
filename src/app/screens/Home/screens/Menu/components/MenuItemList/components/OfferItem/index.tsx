import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {openOffer} from '@/app/screens/Home/screens/Menu/openers';
import {colors} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import type {Promotion} from '@/store/offer/types';

import {OfferItemDetails} from './components/OfferItemDetails';

/** An offer's card while the order builder is off. It opens the offer without asking for an address. */
export const OfferItem = memo(({item}: {item: Promotion}) => {
  const dispatch = useDispatch();
  return (
    <View style={styles.card}>
      <OfferItemDetails item={item} onAddOffer={() => dispatch(openOffer(item))} />
    </View>
  );
});
OfferItem.displayName = 'OfferItem';

const styles = StyleSheet.create({card: {marginTop: 10, borderRadius: 5, backgroundColor: colors.white}});
