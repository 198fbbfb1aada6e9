import {Fragment} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {LoadableImage} from '@/app/components/LoadableImage';
import {colors, moderateScale, spacingTokens} from '@/app/styles';
import {getLargeProductImage} from '@/store/menu/pictures';
import type {MonitorRow} from '@/store/offer/selectors';
import type {Offer} from '@/store/offer/types';
import {imageCategories} from '@/utils/products';

import {OfferMonitorItem} from './OfferMonitorItem';
import {strings} from './texts';

interface Props {
  currentOffer: Partial<Offer>;
  offerMonitor: readonly MonitorRow[];
  isDeliveryType: boolean;
  disabled: boolean;
  onRemove: (row: {index: number; name?: string}) => void;
}

export const OfferMonitorList = ({currentOffer, offerMonitor, isDeliveryType, disabled, onRemove}: Props) => {
  const {pictures, mainPrice, price} = currentOffer;
  // A percentage off has no price of its own.
  const basePrice = mainPrice || price;
  const image = getLargeProductImage(pictures, isDeliveryType ? imageCategories.DELIVERY_PHOTO : imageCategories.PHOTO);

  return (
    <ScrollView bounces={false} contentContainerStyle={styles.content} overScrollMode="never" style={styles.list}>
      <LoadableImage resizeMode="cover" source={image ?? undefined} style={styles.image} />
      {!!basePrice && <OfferMonitorItem item={{name: strings.BASE_COMBO_PRICE(), price: basePrice}} />}
      {offerMonitor.map(row => (
        <Fragment key={row.offerGroupId}>
          <View style={styles.separator} />
          <OfferMonitorItem disabled={disabled} item={row} onRemove={onRemove} />
        </Fragment>
      ))}
    </ScrollView>
  );
};

const styles = StyleSheet.create({
  list: {marginTop: spacingTokens.SPACING_XS},
  content: {paddingHorizontal: spacingTokens.SPACING_MD},
  image: {width: '100%', height: moderateScale(125), borderRadius: 10},
  separator: {height: 1, backgroundColor: colors.lightGray},
});
