/*
 * Presents a failed order and turns its two buttons into ways to get help. Accepting starts a
 * phone call; rejecting opens a chat outside Chile and does nothing but close inside it. Each path
 * ends in `onCloseDialog`, and the texts and icons come from `dialogContent`.
 */
import {StyleSheet} from 'react-native';

import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import {buildValue} from '@/config/build';
import {isChile} from '@/config/country';
import {openWebPage} from '@/platform/webPage';
import type {CreatingOrderErrorContent} from '@/store/dialog/catalogue/orders';

import type {DialogProps} from '../types';

import {DialogCloseButton} from './DialogCloseButton';

/**
 * `buildValue` is read at the moment of the press, not when the module loads.
 */
const openPhoneApp = () => openWebPage(`tel:${buildValue('CALL_CENTER_NUMBER')}`);
const openWhatsApp = () => openWebPage(`https://wa.me/${buildValue('WHATSAPP_NUMBER')}`);

/** Says why the order failed, and offers a call to the call centre or, outside Chile, a chat in place of "Volver". */
const CreatingOrderErrorDialog = ({
  visible,
  dialogContent,
  onCloseDialog,
}: Pick<DialogProps<CreatingOrderErrorContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  // `whatsappMessage` may be missing or empty; the `!!` in the markup then yields false, so no
  // stray string is rendered outside a `Text`.
  const {title, message, whatsappMessage} = dialogContent;

  // `void` drops the promise on purpose: the dialog closes at once, without waiting for the phone
  // app to open.
  const call = () => {
    void openPhoneApp();
    onCloseDialog();
  };
  // Since the reject button opens the chat outside Chile, the cross is added there as a way to
  // close without contacting anyone.
  const chatOrClose = () => {
    if (!isChile) void openWhatsApp();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptIconName={dialogContent.acceptIconName}
      acceptTitle={dialogContent.acceptText}
      accessibilityLabel={title}
      denyIconName={dialogContent.denyIconName}
      denyTitle={dialogContent.denyText}
      onAcceptDialog={call}
      onRejectDialog={chatOrClose}
      singleAction={!dialogContent.secondAction}
      visible={visible}
    >
      <Text center mHeading style={!isChile && styles.besideCross} textProps={{role: 'heading'}}>
        {title}
      </Text>
      {!isChile && <DialogCloseButton onPress={() => onCloseDialog()} />}
      <Text center xsBody>
        {message}
      </Text>
      {!!whatsappMessage && (
        <Text center xsBody>
          {whatsappMessage}
        </Text>
      )}
    </CustomDialog>
  );
};

/**
 * Side margins keep a centred title from running under the cross, so they apply under the same
 * `!isChile` condition.
 */
const styles = StyleSheet.create({besideCross: {marginHorizontal: spacingTokens.SPACING_XL}});

export default CreatingOrderErrorDialog;
