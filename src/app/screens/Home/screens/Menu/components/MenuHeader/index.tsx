import {memo} from 'react';
import {StyleSheet, View} from 'react-native';
import {useSafeAreaInsets} from 'react-native-safe-area-context';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {useScreenNavigation} from '@/app/navigation/screenNavigation';
import {colors, spacingTokens} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import {useTimedSelector} from '@/app/useTimedSelector';
import {isAndroid} from '@/config/device';
import {strings as appStrings} from '@/config/texts/app';
import {showNearbyLocationTooltip} from '@/store/settings/flags';
import Logo from '@drawings/logo-horizontal.svg';

import {DistanceTooltip} from './DistanceTooltip';
import {getDeliveryTypeText, getLocationText} from './selectors';

const CartHeaderButton = () => {
  const navigation = useScreenNavigation();
  const badge = useSelector(({cart}) => cart.prices.quantity);
  return (
    <Touchable
      accessibilityLabel={`${appStrings.CHECK_ORDER_LABEL()}: ${badge}`}
      style={styles.cart}
      onPress={() => navigation.navigate('CheckOrder')}
    >
      <Icon color={colors.basil500} name="cart" size={21} />
      <Text xsBodyBold basil500 center style={styles.badge}>
        {badge}
      </Text>
    </Touchable>
  );
};

/** Says how, when and where the order is fulfilled, and holds the cart button. */
export const MenuHeader = memo(function MenuHeader() {
  const navigation = useScreenNavigation();
  const {top} = useSafeAreaInsets();
  const deliveryType = useTimedSelector(getDeliveryTypeText);
  const location = useSelector(getLocationText);
  const tooltipEnabled = useFlag(showNearbyLocationTooltip);

  return (
    <View style={[styles.header, {paddingTop: top}]}>
      <Logo color={colors.white} height={17} style={styles.logo} width={88} />
      <View style={styles.row}>
        <View style={styles.addressArea}>
          <Touchable onPress={() => navigation.navigate('EditAddress', {showCloseButton: true})}>
            <Text xxsBody white style={styles.method}>
              {deliveryType}
            </Text>
            <View style={styles.place}>
              <Text xsBodyBold white style={styles.location} textProps={{numberOfLines: 1}}>
                {location}
              </Text>
              <Icon color={colors.white} name="caret-down-outline" size={12} />
            </View>
          </Touchable>
          {tooltipEnabled && <DistanceTooltip />}
        </View>
        <CartHeaderButton />
      </View>
    </View>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  header: {zIndex: 1, backgroundColor: colors.basil500},
  logo: {alignSelf: 'center', marginTop: isAndroid ? SPACING_XS : 0},
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS, padding: SPACING_SM, paddingTop: SPACING_XXS},
  addressArea: {flex: 1},
  method: {minHeight: 19.5},
  place: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
  location: {flexShrink: 1},
  cart: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 2,
    paddingVertical: 6,
    paddingHorizontal: SPACING_XS,
    borderRadius: 8,
    backgroundColor: colors.pepperoncini500,
  },
  badge: {minWidth: 17},
});
