import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import offer from '@/store/offer/actions';
import {hasPromoToAddSelector} from '@/store/offer/applyPromo';

import {strings} from '../texts';

import {CheckoutCard} from './CheckoutCard';

/** Counts the cart's products, and opens the cart review. */
export const YourProductsCard = memo(function YourProductsCard() {
  const dispatch = useDispatch();
  const navigation = useScreenNavigation();
  const quantity = useSelector(state => state.cart.prices.quantity);
  const hasPromoToAdd = useSelector(hasPromoToAddSelector);

  const openReview = () => {
    dispatch(offer.setPromosToRender());
    navigation.navigate('CheckOrder', {withAddItems: true, withoutAmountButtons: true});
  };

  return (
    <CheckoutCard style={styles.card}>
      <Touchable onPress={openReview} style={styles.row}>
        <View style={styles.labels}>
          <Text xsBodyBold>{strings.YOUR_PRODUCTS()}</Text>
          <View style={[styles.badge, styles.count]}>
            <Text xxsBodyBold white>
              {quantity}
            </Text>
          </View>
          {hasPromoToAdd && (
            <View style={[styles.badge, styles.promo]}>
              <Text xxsBodyBold basil500>
                {strings.PROMO_SELLING_NOT_ADDED()}
              </Text>
            </View>
          )}
        </View>
        <Icon color={colors.success500} name="chevron-forward" size={20} />
      </Touchable>
    </CheckoutCard>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {paddingTop: 0, paddingBottom: 0},
  row: {flexDirection: 'row', alignItems: 'center', paddingVertical: SPACING_MD},
  labels: {flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: SPACING_XS},
  badge: {alignItems: 'center', justifyContent: 'center', minWidth: 24, height: 24, borderRadius: 12},
  count: {paddingHorizontal: SPACING_XXS, backgroundColor: colors.basil500},
  promo: {paddingHorizontal: SPACING_XS, backgroundColor: colors.pepperoncini100},
});
