import {StyleSheet, View} from 'react-native';

import {SquareBox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, spacingTokens} from '@/app/styles';
import {formatMoneyNoSpace} from '@/utils/format';

import {type GiftCardHandlers, useGiftCardLogic} from '../useGiftCardLogic';

interface BalanceProps {
  amount: number;
  remainingAmount: number;
  hasGiftCard: boolean;
}

const GiftCardBalanceInfo = ({amount, remainingAmount, hasGiftCard}: BalanceProps) => (
  <View>
    <Text xsBodyBold grey300>
      {strings.BALANCE()}
      <Text xsBodyBold success500>
        {formatMoneyNoSpace(amount)}
      </Text>
    </Text>
    {hasGiftCard && <Text xsBody grey300>{`${strings.NEXT_BALANCE()}${formatMoneyNoSpace(remainingAmount)}`}</Text>}
  </View>
);

interface CheckboxProps {
  isSelected: boolean;
  isLoading: boolean;
  onPress: () => void;
}

const UseGiftCardCheckbox = ({isSelected, isLoading, onPress}: CheckboxProps) => (
  <Touchable
    accessibilityRole="checkbox"
    accessibilityLabel={strings.USE_GIFT_CARD()}
    aria-busy={isLoading}
    aria-checked={isSelected}
    onPress={onPress}
    style={styles.checkbox}
  >
    <View style={isLoading && styles.loading}>
      <SquareBox isSelected={isSelected} />
    </View>
    <Text xsBody style={styles.label}>
      {strings.USE_GIFT_CARD()}
    </Text>
  </Touchable>
);

/** A gift card's balance, what this order leaves of it, and whether to use it. */
export const GiftCardBlock = (handlers: GiftCardHandlers) => {
  const {amount, remainingAmount, isSelected, isLoading, handleCheckboxPress} = useGiftCardLogic(handlers);
  if (!amount) return null;

  return (
    <View style={styles.block}>
      <GiftCardBalanceInfo amount={amount} hasGiftCard={isSelected} remainingAmount={remainingAmount} />
      <UseGiftCardCheckbox isLoading={isLoading} isSelected={isSelected} onPress={handleCheckboxPress} />
    </View>
  );
};

const {SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  block: {
    paddingTop: SPACING_SM,
    paddingHorizontal: SPACING_SM,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: colors.grey50,
  },
  checkbox: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS, minHeight: 44},
  loading: {opacity: 0.4},
  label: {flex: 1},
});
