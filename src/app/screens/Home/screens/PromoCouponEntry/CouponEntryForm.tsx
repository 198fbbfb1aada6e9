import {ScrollView, StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {isPricingSelector} from '@/store/cart/selectors';

import {CouponActionButton} from './CouponActionButton';
import {GiftCardBlock} from './GiftCardBlock';
import {strings} from './texts';
import {useCouponLogic} from './useCouponLogic';

export const CouponEntryForm = () => {
  const form = useCouponLogic();
  const {error} = form;
  const hasCode = form.isHeld || form.isOnCart;
  const pricesLoading = useSelector(isPricingSelector);

  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Text xsBody center>
        {strings.DESCRIPTION()}
      </Text>
      <View style={styles.form}>
        <TextField
          autoCapitalize="none"
          autoComplete="off"
          editable={!form.isLocked}
          error={error}
          invalid={Boolean(error)}
          onBlur={form.handleChange}
          onChange={form.handleChange}
          onTextSubmitEditing={form.canSubmit ? form.handleSubmit : undefined}
          placeholder={strings.PLACEHOLDER_COUPON()}
          returnKeyType="go"
          rightTextComponent={
            <CouponActionButton
              addLabel={strings.APPLY()}
              hasAction={hasCode}
              isDisabled={!form.canSubmit}
              onAdd={form.handleSubmit}
              onRemove={form.handleRemove}
            />
          }
          showErrorMessage={!pricesLoading}
          showSuccessMessage={form.isAccepted && !pricesLoading}
          successMessage={form.coupon?.campaign ? strings.VALID_COUPON_CAMPAIGN() : strings.VALID_COUPON()}
          value={form.value}
        />
        {form.showsGiftCard && (
          <GiftCardBlock
            onRemove={form.handleRemove}
            onTick={form.handleTick}
            onUntick={code => form.handleUntick(code, code)}
          />
        )}
        {!hasCode && !error && (
          <IconButton
            link
            leftIconName="qr-code"
            onPress={form.handleScan}
            style={styles.scan}
            title={strings.SCANNER_BUTTON()}
          />
        )}
      </View>
    </ScrollView>
  );
};

const {SPACING_XS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  content: {gap: SPACING_MD, padding: SPACING_MD},
  form: {gap: SPACING_XS},
  scan: {alignSelf: 'center'},
});
