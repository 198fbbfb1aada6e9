import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Icon} from '@/app/components/Icon';
import {LoadableImage} from '@/app/components/LoadableImage';
import {Touchable} from '@/app/components/Touchable';
import {formatCardPrice} from '@/app/screens/Home/screens/Menu/products';
import {colors, moderateScale} from '@/app/styles';
import type {Promotion} from '@/store/offer/types';
import {keepTogether} from '@/utils/format';
import {sizeImage} from '@/utils/products';

import {strings} from './texts';

interface Props {
  item: Promotion;
  onAddOffer: () => void;
}

const descriptionProps = {numberOfLines: 4};
const barTextProps = {numberOfLines: 2};

const hasChoices = ({variants, customizable}: Promotion) => (variants?.length ?? 0) > 1 || !!customizable;

const getPriceText = (offer: Promotion) => {
  if (offer.discount) return strings.DISCOUNT(offer.discount);
  return hasChoices(offer)
    ? // The narrow bar may break the text, but not the amount.
      strings.FROM_PRICE(keepTogether(formatCardPrice(offer.minPrice ?? offer.price)))
    : formatCardPrice(offer.price);
};

export const OfferItemDetails = ({item, onAddOffer}: Props) => {
  const priceText = getPriceText(item);
  return (
    <View style={styles.details}>
      <LoadableImage thumbnail pictures={item.pictures} sizeImage={sizeImage.MEDIUM} style={styles.image} />
      <View style={[styles.bar, !item.dropdownText && styles.priceOnly]}>
        {!!item.dropdownText && (
          <View style={[styles.selector, hasChoices(item) && styles.narrowSelector]}>
            <CustomText selector style={styles.barText} textProps={barTextProps}>
              {item.dropdownText}
            </CustomText>
          </View>
        )}
        <CustomText
          price
          center
          oceanGreen
          style={[styles.barText, !!item.dropdownText && styles.price]}
          textProps={barTextProps}
        >
          {priceText}
        </CustomText>
      </View>
      <View style={styles.row}>
        <View style={styles.texts}>
          <CustomText subtitle>{item.name}</CustomText>
          <CustomText secondary style={styles.description} textProps={descriptionProps}>
            {item.description}
          </CustomText>
        </View>
        <Touchable accessibilityLabel={`${item.name}, ${priceText}`} style={styles.add} onPress={onAddOffer}>
          <Icon color={colors.white} name="add" size={18} />
        </Touchable>
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  details: {marginHorizontal: 10, paddingBottom: 20},
  image: {height: moderateScale(125), borderRadius: 5},
  bar: {
    ...colors.menuShadow,
    flexDirection: 'row',
    alignItems: 'center',
    height: 40,
    marginTop: -20,
    marginHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.white,
  },
  priceOnly: {alignSelf: 'flex-end', paddingHorizontal: 16},
  selector: {
    flex: 0.7,
    alignSelf: 'stretch',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderRightWidth: 1,
    borderRightColor: colors.alto,
  },
  narrowSelector: {flex: 0.65},
  barText: {lineHeight: 16},
  price: {flex: 0.35, paddingHorizontal: 4},
  row: {flexDirection: 'row', alignItems: 'center', gap: 10, marginTop: 15},
  texts: {flex: 1},
  description: {lineHeight: 20},
  add: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: colors.oceanGreen,
  },
});
