import {CustomDialog} from '@/app/components/CustomDialog';
import {Text} from '@/app/components/Text';
import {strings as home} from '@/config/texts/home';

import type {DialogProps} from '../../types';

interface Content {
  title?: string;
  message?: string;
  acceptText?: string;
  denyText?: string;
  onAcceptDialog?: () => void;
  onRejectDialog?: () => void;
}

/** The fallback for a type without its own component: shows the content's texts and the buttons they label. */
export const PlainDialog = ({
  visible,
  dialogContent: {title, message, acceptText, denyText, onAcceptDialog, onRejectDialog} = {},
  onCloseDialog,
}: Pick<DialogProps<Content | undefined>, 'visible' | 'dialogContent' | 'onCloseDialog'>) => {
  const accept = () => {
    // A button without a label belongs to a form, and its action needs that form's values.
    if (acceptText) onAcceptDialog?.();
    onCloseDialog();
  };
  const deny = () => {
    onRejectDialog?.();
    onCloseDialog();
  };

  return (
    <CustomDialog
      acceptTitle={acceptText ?? home.ACCEPT()}
      denyTitle={denyText}
      onAcceptDialog={accept}
      onRejectDialog={deny}
      singleAction={!denyText}
      title={title ?? (message ? undefined : home.SORRY())}
      visible={visible}
    >
      {!!message && <Text center>{message}</Text>}
    </CustomDialog>
  );
};
