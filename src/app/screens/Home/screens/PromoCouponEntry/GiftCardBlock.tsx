import {StyleSheet, View} from 'react-native';

import {SquareCheckbox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {colors, spacingTokens} from '@/app/styles';
import {formatMoneyNoSpace} from '@/utils/format';

import {type GiftCardHandlers, useGiftCardLogic} from './useGiftCardLogic';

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
  <SquareCheckbox
    accessibilityLabel={strings.USE_GIFT_CARD()}
    isLoading={isLoading}
    isSelected={isSelected}
    onPress={onPress}
  >
    <Text xsBody style={styles.label}>
      {strings.USE_GIFT_CARD()}
    </Text>
  </SquareCheckbox>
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

const {SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  block: {
    paddingTop: SPACING_SM,
    paddingHorizontal: SPACING_SM,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: colors.grey50,
  },
  label: {flex: 1},
});
