import {useId, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {FieldInput, FieldMessage} from '@/app/components/FieldParts';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {CouponActionButton} from '@/app/screens/Home/screens/PromoCouponEntry/CouponActionButton';
import {GiftCardBlock} from '@/app/screens/Home/screens/PromoCouponEntry/GiftCardBlock';
import {useCouponLogic} from '@/app/screens/Home/screens/PromoCouponEntry/useCouponLogic';
import {colors, spacingTokens, typography} from '@/app/styles';

import {strings} from '../../texts';

import {couponStyles} from './styles';

const getCouponValidationMessage = (isValid: boolean, error: string | undefined, isCampaign: boolean) => {
  if (!isValid) return error;
  return isCampaign ? strings.VALID_COUPON_CAMPAIGN() : strings.VALID_COUPON();
};

export const CouponForm = () => {
  const form = useCouponLogic();
  const {errorMessage, giftCardSelected, hasErrors, value} = form;
  const messageId = useId();
  const [isFocused, setFocused] = useState(false);

  const isLocked = !form.isEditableCoupon;
  const isValid = form.hasCoupon && !hasErrors;
  const message = getCouponValidationMessage(isValid, errorMessage, form.isCampaign);
  const messageColor = isValid ? colors.success700 : colors.error600;

  const handleBlur = () => {
    setFocused(false);
    form.handleChange();
  };

  // The unticked card's code moves from the field to its placeholder.
  const handleUntick = (code: string) => {
    form.handleGiftCardSelected(code);
    form.reset();
  };

  return (
    <View style={styles.form}>
      <View style={[couponStyles.box, isFocused && styles.focused, hasErrors && styles.invalid]}>
        <FieldInput
          autoCapitalize="none"
          autoComplete="off"
          editable={!isLocked}
          error={errorMessage}
          errorId={messageId}
          label={strings.PLACEHOLDER_COUPON()}
          onBlur={handleBlur}
          onChange={form.handleChange}
          onFocus={() => setFocused(true)}
          onTextSubmitEditing={form.handleTextSubmitEditing}
          placeholder={giftCardSelected ?? strings.PLACEHOLDER_COUPON()}
          placeholderTextColor={colors.grey300}
          returnKeyType="go"
          style={[styles.input, (isLocked || hasErrors) && {color: hasErrors ? colors.error600 : colors.success700}]}
          value={value}
        />
        <CouponActionButton
          addLabel={strings.APPLY()}
          hasAction={isLocked || Boolean(giftCardSelected)}
          isDisabled={!value || hasErrors}
          onAdd={form.handleSubmit}
          onRemove={form.handleRemoveCoupon}
          pricesLoading={form.pricesLoading}
        />
      </View>
      {form.showSelectedGiftCard && Boolean(value || giftCardSelected) && (
        <GiftCardBlock onRemove={form.handleRemoveCoupon} onTick={form.handleGiftCardField} onUntick={handleUntick} />
      )}
      {/* In one row, so that the link doesn't move from under the finger when leaving the field clears the error. */}
      <View style={styles.below}>
        {!!message && (
          <Icon color={messageColor} name={isValid ? 'checkmark-circle-outline' : 'alert-circle-outline'} size={18} />
        )}
        <FieldMessage id={messageId} style={[styles.message, {color: messageColor}]}>
          {message}
        </FieldMessage>
        {!isLocked && (
          <Touchable onPress={form.handleScanQR} style={styles.scan}>
            <Icon color={colors.success700} name="qr-code" size={16} />
            <Text xxsBodyBold success700>
              {strings.SCANNER_BUTTON()}
            </Text>
          </Touchable>
        )}
      </View>
    </View>
  );
};

const {SPACING_XXS, SPACING_XS} = spacingTokens;
const {fontFamily, fontSize, color} = typography.xsBody;

const styles = StyleSheet.create({
  form: {gap: SPACING_XS},
  focused: {borderColor: colors.success500},
  invalid: {borderColor: colors.error500},
  input: {
    flex: 1,
    alignSelf: 'stretch',
    minWidth: 0,
    padding: 0,
    fontFamily,
    fontSize,
    color,
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  below: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
  message: {textAlign: 'left'},
  scan: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: SPACING_XXS,
    minHeight: 32,
    marginLeft: SPACING_XS,
  },
});
