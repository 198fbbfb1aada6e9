import {strings} from '@/config/texts/home';

import {type DialogDescriptor, dialogTypes} from './types';

/** Tells the customer what went wrong. */
export const getFailureDialog = (message?: string): DialogDescriptor => ({
  dialogType: dialogTypes.SIMPLE_DIALOG,
  dialogContent: {title: strings.ERROR_TITLE(), message, acceptText: strings.ERROR_ACCEPT()},
});
