import {useId, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {FieldInput, FieldMessage} from '@/app/components/FieldParts';
import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {CouponActionButton} from '@/app/screens/Home/screens/PromoCouponEntry/CouponActionButton';
import {GiftCardBlock} from '@/app/screens/Home/screens/PromoCouponEntry/GiftCardBlock';
import {strings as codeEntry} from '@/app/screens/Home/screens/PromoCouponEntry/texts';
import {useCouponLogic} from '@/app/screens/Home/screens/PromoCouponEntry/useCouponLogic';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useSelector} from '@/app/useSelector';

import {strings} from '../../texts';

import {couponStyles} from './styles';

export const CouponForm = () => {
  const form = useCouponLogic();
  const {coupon, error, isLocked, untickedCard, value} = form;
  const lostCode = useSelector(state => state.cart.prices.lostCode);
  const messageId = useId();
  const [isFocused, setFocused] = useState(false);

  const problem = error ?? (lostCode && !value ? codeEntry.LOST_CODE(lostCode) : undefined);
  const isValid = Boolean(coupon) && !error;
  const success = coupon?.campaign ? strings.VALID_COUPON_CAMPAIGN() : strings.VALID_COUPON();
  const message = isValid ? success : problem;
  const messageColor = isValid ? colors.success700 : colors.error600;

  const handleBlur = () => {
    setFocused(false);
    form.handleChange();
  };

  return (
    <View style={styles.form}>
      <View style={[couponStyles.box, isFocused && styles.focused, Boolean(error) && styles.invalid]}>
        <FieldInput
          autoCapitalize="none"
          autoComplete="off"
          editable={!isLocked}
          error={problem}
          errorId={messageId}
          label={strings.PLACEHOLDER_COUPON()}
          onBlur={handleBlur}
          onChange={form.handleChange}
          onFocus={() => setFocused(true)}
          onTextSubmitEditing={form.canSubmit ? form.handleSubmit : undefined}
          placeholder={untickedCard ?? strings.PLACEHOLDER_COUPON()}
          placeholderTextColor={colors.grey300}
          returnKeyType="go"
          style={[styles.input, (isLocked || error) && {color: error ? colors.error600 : colors.success700}]}
          value={value}
        />
        <CouponActionButton
          addLabel={strings.APPLY()}
          hasAction={form.isHeld}
          isDisabled={!value || Boolean(error)}
          onAdd={form.handleSubmit}
          onRemove={form.handleRemove}
        />
      </View>
      {form.showsGiftCard && Boolean(value || untickedCard) && (
        // The unticked card's code moves from the field to its placeholder.
        <GiftCardBlock
          onRemove={form.handleRemove}
          onTick={form.handleTick}
          onUntick={code => form.handleUntick(code, '')}
        />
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
          <Touchable onPress={form.handleScan} style={styles.scan}>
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
