import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Collapsible} from '@/app/components/Collapsible';
import {QuantityStepper} from '@/app/components/QuantityStepper';
import {Separator} from '@/app/components/Separator';
import {SquareCheckbox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import {useDispatch} from '@/app/useDispatch';
import {useFlag} from '@/app/useFlag';
import {useSelector} from '@/app/useSelector';
import cart from '@/store/cart/actions';
import {extraSauceSelector, isPricingSelector} from '@/store/cart/selectors';
import {shouldShowCheckoutSauces} from '@/store/settings/flags';
import {formatMoney} from '@/utils/format';
import SauceGarlic from '@drawings/sauce_garlic.svg';

import {CheckoutCard} from '../CheckoutCard';

import {strings} from './texts';

/** Sauces beyond the free ones are ordinary lines of the cart. */
const PaidSauces = () => {
  const dispatch = useDispatch();
  const sauce = useSelector(extraSauceSelector);
  const loading = useSelector(isPricingSelector);
  if (!sauce.isVisible) return null;

  return (
    <>
      <Separator style={styles.separator} />
      <Text xxsBody>{strings.ADD_EXTRA_SAUCES()}</Text>
      <View style={styles.amounts}>
        <QuantityStepper
          disabled={loading}
          onAdd={() => dispatch(cart.addCartItem(sauce))}
          onRemove={() => dispatch(cart.removeCartItem(sauce))}
          quantity={sauce.quantity}
          removeDisabled={sauce.quantity === 0}
        />
        <Text xsBodyBold>{formatMoney(sauce.total)}</Text>
      </View>
    </>
  );
};

/** Lets the customer decline the order's free garlic sauces, or buy more. */
export const ExtraSauces = memo(function ExtraSauces() {
  const dispatch = useDispatch();
  const freeGarlicSauces = useSelector(state => state.cart.freeGarlicSauces);
  const isEnabled = useFlag(shouldShowCheckoutSauces);
  const maxFreeSauces = useSelector(state => state.cart.prices.maxQuantityFreeSauces ?? 0);
  if (!isEnabled || maxFreeSauces <= 0) return null;

  return (
    <CheckoutCard>
      <View>
        <View style={styles.offer}>
          <SauceGarlic height={52} width={44} />
          <View style={styles.texts}>
            <Text xxsBody>
              {`${strings.YOUR_ORDER_INCLUDE()} `}
              <Text xxsBodyBold>{strings.FREE_SAUCES(maxFreeSauces)}</Text>
            </Text>
            <SquareCheckbox
              accessibilityLabel={strings.WANT_SAUCES()}
              isSelected={freeGarlicSauces}
              onPress={() => dispatch(cart.setFreeGarlicSauces(!freeGarlicSauces))}
              style={styles.checkbox}
            >
              <Text xsBody>{strings.WANT_SAUCES()}</Text>
            </SquareCheckbox>
          </View>
        </View>
        <Collapsible collapsed={!freeGarlicSauces} shouldAnimate={false}>
          <PaidSauces />
        </Collapsible>
      </View>
    </CheckoutCard>
  );
});

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  offer: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
  texts: {flex: 1},
  checkbox: {minHeight: 32},
  separator: {marginVertical: SPACING_XS},
  amounts: {flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between'},
});
