import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {InfoMessage} from '@/app/components/InfoMessage';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {getItems} from '@/store/cart/selectors';

import {strings} from './texts';
import {usePromoNavigation} from './usePromoNavigation';

export const PromoCouponEntryButton = () => {
  const giftCardsInCart = useSelector(state => getItems(state).some(line => line.isGiftCard));
  const {shouldShowLogInSuggestion, handleNavigationPress} = usePromoNavigation();

  if (giftCardsInCart) return <InfoMessage message={strings.COUPON_DISABLED()} />;

  return (
    <Touchable style={styles.row} onPress={handleNavigationPress}>
      <Text xsBodyBold success500 style={styles.label}>
        {shouldShowLogInSuggestion ? strings.LOG_IN_TO_USE_YOUR_CODE() : strings.HAVE_A_CODE()}
      </Text>
      <Icon color={colors.success500} name="chevron-forward" size={20} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', minHeight: 28},
  label: {flex: 1},
});
