/*
 * Asks for confirmation before a card is deleted, with the card's name in bold within the
 * sentence. The deletion itself is left to the callbacks in `dialogContent`; this component just
 * makes sure that the dialog closes after them.
 */
import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {keepTogether} from '@/utils/format';

import type {DialogProps} from '../types';

interface Content {
  /**
   * The markup puts a space on each side of `middle`, so the parts need none of their own.
   */
  title: string;
  /** The middle is the card's name. */
  message: {left: string; middle: string; right: string};
  acceptText: string;
  denyText: string;
  onAcceptDialog?: () => void;
  onRejectDialog?: () => void;
}

const DeleteCardDialog = ({visible, dialogContent, onCloseDialog}: DialogProps<Content>) => {
  const {title, message, acceptText, denyText, onAcceptDialog, onRejectDialog} = dialogContent;

  // Returns a handler that runs the action first and then closes. Both callbacks are optional, and
  // without one the button still closes the dialog.
  const closeAfter = (action?: () => void) => () => {
    action?.();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={acceptText}
      denyTitle={denyText}
      onAcceptDialog={closeAfter(onAcceptDialog)}
      onRejectDialog={closeAfter(onRejectDialog)}
      title={title}
      visible={visible}
    >
      <Text center xsBody>
        {message.left} <Text xsBodyBold>{keepTogether(message.middle)}</Text> {message.right}
      </Text>
    </CustomDialog>
  );
};

export default DeleteCardDialog;
