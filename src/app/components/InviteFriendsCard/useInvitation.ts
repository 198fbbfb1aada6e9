import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {copyToClipboard} from '@/platform/clipboard';
import {showFailureMessage} from '@/store/failure';
import type {Thunk} from '@/store/types';

import {strings} from './texts';

export interface Invitation {
  invitationCode: string;
  name?: string;
  usedCode?: number;
  /** The friend's discount in percent. Without it there is no offer to describe or send, only the code. */
  discount?: number;
  pointsPerShare: number;
  loading?: boolean;
  onCopy: (text: string) => void;
  onShareFailure: () => void;
}

/** Returns afterwards to the dialogs that were open, such as the invitation itself. */
const showShareFailure =
  (): Thunk =>
  (dispatch, getState, {dialog}) => {
    const {dialogs} = getState().dialog;
    dispatch(showFailureMessage(strings.SHARE_ERROR()));
    if (dialogs.length) dispatch(dialog.showDialogs(dialogs));
  };

/** The member's invitation code and its terms, with the actions of a card that shares it. Null without a code. */
export const useInvitation = (onCopied: () => void): Invitation | null => {
  const dispatch = useDispatch();
  const invitationCode = useSelector(({auth}) => auth.currentUser?.invitationCode);
  const onShareFailure = () => dispatch(showShareFailure());

  const invitation = {
    name: useSelector(({auth}) => auth.currentUser?.name),
    usedCode: useSelector(({auth}) => auth.currentUser?.usedCode),
    discount: useSelector(({settings}) => settings.settings.percentageDiscountPerInvitation),
    pointsPerShare: useSelector(({settings}) => settings.remoteConfigValues.pointsPerShare),
    loading: useSelector(({settings}) => settings.settingsLoading),
    onCopy: async (text: string) => ((await copyToClipboard(text)) ? onCopied() : onShareFailure()),
    onShareFailure,
  };
  return invitationCode ? {...invitation, invitationCode} : null;
};
