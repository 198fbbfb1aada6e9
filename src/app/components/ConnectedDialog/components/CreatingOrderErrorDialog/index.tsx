/*
 * Presents a failed order with a call on the accept button and, outside Chile, a chat on the
 * reject button. The heading is left to `CustomDialog` through `title`, and no cross is drawn.
 * Both buttons finish by closing the dialog.
 */
import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {buildValue} from '@/config/build';
import {isChile} from '@/config/country';
import {openWebPage} from '@/platform/webPage';
import type {CreatingOrderErrorContent} from '@/store/dialog/catalogue/orders';

import type {DialogProps} from '../../types';

const openPhoneApp = () => openWebPage(`tel:${buildValue('CALL_CENTER_NUMBER')}`);
const openWhatsApp = () => openWebPage(`https://wa.me/${buildValue('WHATSAPP_NUMBER')}`);

/** Says why the order failed, and offers a call to the call centre or, outside Chile, a chat. */
export const CreatingOrderErrorDialog = ({
  visible,
  dialogContent,
  onCloseDialog,
}: Pick<DialogProps<CreatingOrderErrorContent>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  // An absent or empty `whatsappMessage` leaves out the second paragraph altogether.
  const {title, message, whatsappMessage} = dialogContent;

  // The call is started without being awaited, so the dialog closes whether or not the phone app
  // opens.
  const call = () => {
    void openPhoneApp();
    onCloseDialog();
  };
  // Inside Chile the condition fails and the button is a plain close.
  const chatOrClose = () => {
    if (!isChile) void openWhatsApp();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptIconName={dialogContent.acceptIconName}
      acceptTitle={dialogContent.acceptText}
      denyIconName={dialogContent.denyIconName}
      denyTitle={dialogContent.denyText}
      onAcceptDialog={call}
      onRejectDialog={chatOrClose}
      singleAction={!dialogContent.secondAction}
      title={title}
      visible={visible}
    >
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
