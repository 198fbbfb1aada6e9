/*
 * Collects a card's security code and hands it to `handleAccept` once it passes validation. The
 * code lives in this component's state, and the error is worked out again from it on each render.
 * The accept button and the keyboard's submit key take the same path through `accept`, while
 * rejecting closes without calling `handleAccept`.
 */
import {useEffect, useState} from 'react';
import {StyleSheet, View} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {CustomTextInput} from '@/app/components/CustomTextInput';
import {Text} from '@/app/components/Text';
import {colors} from '@/app/styles';
import {hideFromRecording} from '@/platform/monitoring';
import {CARD_CODE_MAX_LENGTH, cardCodeValidation, validateWith} from '@/utils/validation';

import type {DialogProps} from '../../types';

import {strings} from './texts';

const validate = validateWith({code: cardCodeValidation});

type Props = DialogProps<{handleAccept: (code: string) => void; secondAction: boolean}>;

/** Asks for the security code of a saved card. */
const CvcPromptDialog = ({visible, dialogContent: {handleAccept, secondAction}, onCloseDialog}: Props) => {
  const [code, setCode] = useState('');
  // Keeps the field from being marked invalid before the first attempt. Once set it stays set, so
  // from then on the mark follows each keystroke.
  const [wasSubmitted, setSubmitted] = useState(false);
  // Derived and not stored, so it cannot fall out of step with `code`.
  const error = validate({code}).code;

  // Runs once on mount, because the field holds card data. React treats whatever an effect
  // function returns as its clean-up, so that return value matters here.
  useEffect(hideFromRecording, []);

  // With an error the dialog stays open and the typed code is kept for correction. Otherwise the
  // code is handed over before the dialog closes.
  const accept = () => {
    setSubmitted(true);
    if (error) return;
    handleAccept(code);
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={strings.REQUEST_CVC_ACCEPT()}
      denyButtonStyles={styles.close}
      denyTitle={strings.REQUEST_CVC_CANCEL()}
      onAcceptDialog={accept}
      onRejectDialog={onCloseDialog}
      singleAction={!secondAction}
      title={strings.REQUEST_CVC_TITLE()}
      visible={visible}
    >
      <Text xxsBodyBold grey300 center>
        {strings.REQUEST_CVC_MESSAGE()}
      </Text>
      <View style={styles.field}>
        <CustomTextInput
          accessibilityLabel={strings.REQUEST_CVC_MESSAGE()}
          autoComplete="cc-csc"
          error={error}
          errorStyle={styles.centred}
          invalid={wasSubmitted && Boolean(error)}
          keyboardType="number-pad"
          maxLength={CARD_CODE_MAX_LENGTH}
          onChange={setCode}
          onTextSubmitEditing={accept}
          placeholder={strings.CARD_CODE_PLACEHOLDER()}
          placeholderTextColor={colors.grey100}
          textStyles={[styles.centred, styles.code]}
          underline
          value={code}
        />
      </View>
    </CustomDialog>
  );
};

export default CvcPromptDialog;

const styles = StyleSheet.create({
  field: {width: 220},
  centred: {textAlign: 'center'},
  code: {fontSize: 23, letterSpacing: 4, color: colors.grey900},
  close: {borderWidth: 0},
});
