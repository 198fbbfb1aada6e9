import {Formik, useFormikContext} from 'formik';
import {useEffect, useRef} from 'react';
import {StyleSheet, type TextInput, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {FormField} from '@/app/components/TextField';
import {colors, spacingTokens} from '@/app/styles';
import {CARD_TYPE} from '@/config/country';
import {hideFromRecording} from '@/platform/monitoring';
import {PAYMENT_METHODS} from '@/store/payment/methods';
import type {GuestCardDetails} from '@/store/payment/types';
import {CARD_CODE_MAX_LENGTH, CREDIT_CARD_FORM_FIELDS} from '@/utils/validation';

import type {DialogProps} from '../../types';

import {
  type CardValues,
  fieldFormatter,
  fitTo,
  INITIAL_VALUES,
  toCardDetails,
  validate,
  validateWithCode,
} from './form';
import {strings} from './texts';

interface Content {
  onAcceptDialog: (card: GuestCardDetails) => unknown;
  /** A card that pays an order needs its security code; one that is only saved doesn't. */
  asksForCode?: boolean;
  secondAction?: boolean;
}

const {CARD_NUMBER, EXPIRATION_DATE, CODE} = CREDIT_CARD_FORM_FIELDS;

const SHOW_CARD_NOT_ALLOWED = CARD_TYPE === PAYMENT_METHODS.POWERTRANZ;

const CardFields = ({asksForCode}: {asksForCode: boolean}) => {
  const {values, setFieldValue, submitForm} = useFormikContext<CardValues>();
  const expiry = useRef<TextInput>(null);
  const code = useRef<TextInput>(null);
  const format = (name: keyof typeof fieldFormatter) => setFieldValue(name, fieldFormatter[name](values[name]));

  useEffect(hideFromRecording, []);

  return (
    <View style={styles.fields}>
      <FormField
        autoComplete="cc-number"
        format={fitTo(CARD_NUMBER)}
        keyboardType="numeric"
        name={CARD_NUMBER}
        onBlur={() => format(CARD_NUMBER)}
        onTextSubmitEditing={() => expiry.current?.focus()}
        placeholder={strings.CARD_NUMBER_TITLE()}
        returnKeyType="next"
      />
      <FormField
        autoComplete="cc-exp"
        format={fitTo(EXPIRATION_DATE)}
        keyboardType="numeric"
        name={EXPIRATION_DATE}
        onBlur={() => format(EXPIRATION_DATE)}
        onTextSubmitEditing={() => (asksForCode ? code.current?.focus() : submitForm())}
        placeholder={strings.EXPIRATION_DATE_TITLE()}
        returnKeyType="next"
        textRef={expiry}
      />
      {asksForCode && (
        <FormField
          autoComplete="cc-csc"
          keyboardType="numeric"
          maxLength={CARD_CODE_MAX_LENGTH}
          name={CODE}
          onTextSubmitEditing={submitForm}
          placeholder={strings.CARD_CODE_LABEL()}
          returnKeyType="done"
          textRef={code}
        />
      )}
    </View>
  );
};

/** Asks for a card: one that a member saves, or one that a guest pays this order with. */
const AddCreditCardInfo = ({visible, dialogContent, onCloseDialog}: DialogProps<Content>) => {
  const {asksForCode = false} = dialogContent;
  // The form validates asynchronously, so a second press can get in before the dialog has closed.
  const isAccepted = useRef(false);

  const accept = (values: CardValues) => {
    if (isAccepted.current) return;
    isAccepted.current = true;
    dialogContent.onAcceptDialog(toCardDetails(values));
    onCloseDialog();
  };

  return (
    <Formik initialValues={INITIAL_VALUES} onSubmit={accept} validate={asksForCode ? validateWithCode : validate}>
      {({submitForm}) => (
        <CustomDialog
          acceptTitle={strings.ACCEPT()}
          closeOnCardPress={false}
          closeOnOverlayPress
          denyTitle={strings.DENY()}
          onAcceptDialog={submitForm}
          onRequestClose={onCloseDialog}
          singleAction={!dialogContent.secondAction}
          title={strings.TITLE()}
          visible={visible}
        >
          <CardFields asksForCode={asksForCode} />
          {SHOW_CARD_NOT_ALLOWED && (
            <View style={styles.note}>
              <Text xxsBody>{strings.CARD_NOT_ALLOWED()}</Text>
            </View>
          )}
        </CustomDialog>
      )}
    </Formik>
  );
};

const styles = StyleSheet.create({
  fields: {alignSelf: 'stretch'},
  note: {alignSelf: 'stretch', padding: spacingTokens.SPACING_SM, borderRadius: 8, backgroundColor: colors.grey50},
});

export default AddCreditCardInfo;
