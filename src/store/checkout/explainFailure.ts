import {strings as home} from '@/config/texts/home';

import {dialogNames, getDialog} from '../dialog/catalogue';
import {showFailureMessage} from '../failure';
import {getCurrentRouteName} from '../nav/model';
import type {Thunk} from '../types';

export interface Explanation {
  /** Whether the customer may have sent the money. The attempt knows, so ask before it ends. */
  isTransferred: boolean;
  /** What the customer can do now. Whoever has sent money is told whom to ask for it instead. */
  advice?: string;
  title?: string;
  onClose?: () => void;
  /** Offer the call centre. */
  withSupport?: boolean;
}

/** Tells the customer why there is no paid order. */
export const explainFailure =
  (
    message: string,
    {isTransferred, advice, title = home.ORDER_ERROR_TITLE(), onClose, withSupport}: Explanation,
  ): Thunk =>
  (dispatch, getState, {dialog}) => {
    const next = isTransferred ? home.TRANSFER_MADE() : advice;
    const text = next ? `${message.replace(/\.$/, '')}. ${next}` : message;
    if ((withSupport || isTransferred) && getCurrentRouteName(getState().nav) !== 'Maintenance') {
      dispatch(dialog.showDialog(getDialog(dialogNames.CREATING_ORDER_ERROR)(text, onClose, title)));
    } else dispatch(showFailureMessage(text, onClose, title));
  };
