import {memo, type ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {OptionsDropdown} from '@/app/components/OptionsDropdown';
import {Text} from '@/app/components/Text';
import {TextField} from '@/app/components/TextField';
import {TotalPriceButton} from '@/app/components/TotalPriceButton';
import {WarningMessage} from '@/app/components/WarningMessage';
import {colors, spacingTokens} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {buildValue} from '@/config/build';
import {IS_NARROW} from '@/config/device';
import {isPricingSelector} from '@/store/cart/selectors';
import {totalPriceSelector} from '@/store/checkout/selectors';
import type {PayerQuestion} from '@/store/dialog/catalogue/cards';
import {formatMoney} from '@/utils/format';

import type {DialogProps} from '../../types';
import {DialogCloseButton} from '../DialogCloseButton';

import {getIdentificationTypeOptions} from './identification';
import {strings} from './texts';
import {useIdentificationCardForm} from './useIdentificationCardForm';

const infoIcon = {name: 'information-circle-outline', size: 16, color: colors.garlic900} as const;

const Step = ({number, children}: {number: string; children: ReactNode}) => (
  <View style={styles.step}>
    <View style={styles.badge}>
      <Text xxsBodyBold white>
        {number}
      </Text>
    </View>
    <Text xxsBody left style={styles.stepText}>
      {children}
    </Text>
  </View>
);

const Steps = memo(function Steps({total}: {total: number}) {
  return (
    <>
      <Step number={strings.STEP_ONE()}>
        {strings.STEP_ONE_TEXT(formatMoney(total), buildValue('SINPE_MOVIL_PHONE'))}
      </Step>
      <Step number={strings.STEP_TWO()}>{strings.STEP_TWO_TEXT()}</Step>
      <Step number={strings.STEP_THREE()}>
        {`${strings.STEP_THREE_TEXT_PART_ONE().trim()} `}
        <Text xxsBodyBold>{strings.STEP_THREE_TEXT_PART_TWO().trim()}</Text>
        {` ${strings.STEP_THREE_TEXT_PART_THREE()}`}
      </Step>
    </>
  );
});

type Props = DialogProps<PayerQuestion>;

/** Asks who paid by SINPE Móvil, so that the back end can match the transfer to the order. */
const IdentificationCardDialog = ({visible, dialogContent, onCloseDialog, scrollRef}: Props) => {
  const total = useSelector(totalPriceSelector);
  const pricesLoading = useSelector(isPricingSelector);
  const form = useIdentificationCardForm(number => {
    dialogContent.onAcceptDialog(number);
    onCloseDialog();
  });

  const submit = () => {
    form.submit();
    // A refused number shows its error under the field.
    scrollRef.current?.scrollToEnd();
  };

  return (
    <CustomDialog
      acceptButton={false}
      childrenStyle={styles.content}
      footer={
        <TotalPriceButton
          compact={IS_NARROW}
          disabled={!form.canSubmit}
          loading={pricesLoading}
          onPress={submit}
          style={styles.button}
          title={strings.COMPLETE_ORDER()}
          total={total}
        />
      }
      onAcceptDialog={submit}
      scrollRef={scrollRef}
      title={strings.LAST_STEP()}
      visible={visible}
    >
      <DialogCloseButton onPress={onCloseDialog} />
      <WarningMessage message={dialogContent.mayBeTransferred ? strings.TRANSFER_MADE() : undefined} />
      <Steps total={total} />
      <View>
        <OptionsDropdown
          error={form.typeError}
          items={getIdentificationTypeOptions()}
          onOptionPress={({id}) => form.selectType(id)}
          placeholder={strings.ID_TYPE_PLACEHOLDER()}
          selectedId={form.type}
        />
        <TextField
          error={form.numberError}
          invalid={Boolean(form.numberError)}
          keyboardType="number-pad"
          onChange={form.changeNumber}
          placeholder={strings.ID_NUMBER_PLACEHOLDER()}
          value={form.shownNumber}
        />
        <WarningMessage contentStyles={styles.info} iconProps={infoIcon} message={strings.ID_NUMBER_INFO()} />
      </View>
    </CustomDialog>
  );
};

export default IdentificationCardDialog;

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  content: {alignItems: 'stretch', gap: SPACING_XS, paddingTop: SPACING_SM, paddingBottom: SPACING_XXS},
  step: {flexDirection: 'row', gap: SPACING_XS},
  badge: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: colors.basil500,
  },
  stepText: {flex: 1},
  info: {
    justifyContent: 'flex-start',
    padding: 0,
    paddingTop: SPACING_XXS,
    borderWidth: 0,
    backgroundColor: colors.transparent,
    gap: SPACING_XXS,
  },
  button: {paddingHorizontal: SPACING_SM},
});
