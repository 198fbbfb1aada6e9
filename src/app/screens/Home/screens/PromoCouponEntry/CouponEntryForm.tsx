import {ScrollView, StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {spacingTokens} from '@/app/styles';

import {CouponActionButton} from './CouponActionButton';
import {GiftCardBlock} from './GiftCardBlock';
import {strings} from './texts';
import {useCouponLogic} from './useCouponLogic';

export const CouponEntryForm = () => {
  const form = useCouponLogic();
  const {hasCouponOrGiftCard, hasErrors, pricesLoading} = form;

  return (
    <ScrollView contentContainerStyle={styles.content} keyboardShouldPersistTaps="handled">
      <Text xsBody center>
        {strings.DESCRIPTION()}
      </Text>
      <View style={styles.form}>
        <TextField
          autoCapitalize="none"
          autoComplete="off"
          editable={form.isEditableCoupon}
          error={form.errorMessage}
          invalid={hasErrors}
          onBlur={form.handleChange}
          onChange={form.handleChange}
          onTextSubmitEditing={form.handleTextSubmitEditing}
          placeholder={strings.PLACEHOLDER_COUPON()}
          returnKeyType="go"
          rightTextComponent={
            <CouponActionButton
              addLabel={strings.APPLY()}
              hasAction={hasCouponOrGiftCard}
              isDisabled={form.isDisabled}
              onAdd={form.handleSubmit}
              onRemove={form.handleRemoveCoupon}
              pricesLoading={pricesLoading}
            />
          }
          showErrorMessage={!pricesLoading}
          showSuccessMessage={form.isAccepted && !pricesLoading}
          successMessage={form.isCampaign ? strings.VALID_COUPON_CAMPAIGN() : strings.VALID_COUPON()}
          value={form.value}
        />
        {form.showSelectedGiftCard && (
          <GiftCardBlock
            onRemove={form.handleRemoveCoupon}
            onTick={form.handleGiftCardField}
            onUntick={form.handleGiftCardSelected}
          />
        )}
        {!hasCouponOrGiftCard && !hasErrors && (
          <IconButton
            link
            leftIconName="qr-code"
            onPress={form.handleScanQR}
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
