import {useFormikContext} from 'formik';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {formatMoneyNoSpace} from '@/utils/format';
import DiscountIcon from '@drawings/ic_promo.svg';

import {type AmountOption, isDiscounted, useAmountOptions} from '../amounts';
import type {GiftCardValues} from '../cartLine';
import {strings} from '../texts';

import {FieldError} from './FieldError';
import {FORM_KEYS} from './values';

interface AmountButtonProps {
  option: AmountOption;
  isSelected: boolean;
  /** Leaves room for the prices of the discounted options. */
  isWide: boolean;
  onPress: () => void;
}

const AmountButton = ({option, isSelected, isWide, onPress}: AmountButtonProps) => (
  <Touchable
    accessibilityRole="radio"
    aria-checked={isSelected}
    onPress={onPress}
    style={[styles.option, isWide && styles.wideOption]}
  >
    <View style={[styles.box, isWide && styles.highBox, isSelected && styles.selected]}>
      <Text xsBodyBold={isWide} xxsBodyBold={!isWide} success700={isSelected}>
        {formatMoneyNoSpace(option.balance)}
      </Text>
      {isDiscounted(option) && (
        <Text xxsBodyBold white style={styles.price}>
          {strings.AMOUNT_DISCOUNT(formatMoneyNoSpace(option.price))}
        </Text>
      )}
    </View>
  </Touchable>
);

const DiscountBanner = ({title}: {title: string}) => (
  <View style={styles.banner}>
    <DiscountIcon color={colors.success800} size={32} />
    <View style={styles.bannerTexts}>
      <Text xsBodyBold success800>
        {title}
      </Text>
      <Text xxsBody success800>
        {strings.DISCOUNT_DESCRIPTION()}
      </Text>
    </View>
  </View>
);

export const AmountSelector = () => {
  const {values, setFieldValue} = useFormikContext<GiftCardValues>();
  const options = useAmountOptions();
  const discountTitle = useSelector(({settings}) => settings.settings.giftCardsDiscountTitle);
  const hasDiscount = options.some(isDiscounted);

  return (
    <View>
      <View aria-label={strings.SELECT_AMOUNT()} role="radiogroup" style={styles.options}>
        {options.map(option => (
          <AmountButton
            key={option.key}
            isSelected={option.balance === values.amount}
            isWide={hasDiscount}
            onPress={() => void setFieldValue(FORM_KEYS.AMOUNT, option.balance)}
            option={option}
          />
        ))}
      </View>
      <FieldError name={FORM_KEYS.AMOUNT} />
      {!!discountTitle && hasDiscount && <DiscountBanner title={discountTitle} />}
    </View>
  );
};

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  options: {flexDirection: 'row', flexWrap: 'wrap', margin: -SPACING_XXS},
  option: {width: '25%', padding: SPACING_XXS},
  wideOption: {width: '50%'},
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    gap: SPACING_XXS,
    height: 48,
    borderWidth: 1,
    borderRadius: 8,
    borderColor: colors.grey100,
  },
  highBox: {height: 72},
  selected: {borderWidth: 3, borderColor: colors.success500},
  price: {
    paddingVertical: 2,
    paddingHorizontal: SPACING_XS,
    borderRadius: 4,
    overflow: 'hidden',
    backgroundColor: colors.seaGreen,
  },
  banner: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: SPACING_SM,
    marginTop: SPACING_XS,
    padding: SPACING_SM,
    borderRadius: 8,
    backgroundColor: colors.success50,
  },
  bannerTexts: {flex: 1},
});
