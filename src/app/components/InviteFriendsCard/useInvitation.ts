import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {copyToClipboard} from '@/platform/clipboard';
import {showFailureMessage} from '@/store/failure';
import type {Thunk} from '@/store/types';

import {strings} from './texts';

/** Returns afterwards to the dialogs that were open, such as the invitation itself. */
const showShareFailure =
  (): Thunk =>
  (dispatch, getState, {dialog}) => {
    const {dialogs} = getState().dialog;
    dispatch(showFailureMessage(strings.SHARE_ERROR()));
    if (dialogs.length) dispatch(dialog.showDialogs(dialogs));
  };

/** The member's invitation code and its terms, with the actions of a card that shares it. */
export const useInvitation = (onCopied: () => void) => {
  const dispatch = useDispatch();
  const onShareFailure = () => dispatch(showShareFailure());

  return {
    invitationCode: useSelector(({auth}) => auth.currentUser?.invitationCode),
    name: useSelector(({auth}) => auth.currentUser?.name),
    usedCode: useSelector(({auth}) => auth.currentUser?.usedCode),
    discount: useSelector(({settings}) => settings.settings.percentageDiscountPerInvitation),
    pointsPerShare: useSelector(({settings}) => settings.remoteConfigValues.pointsPerShare),
    loading: useSelector(({settings}) => settings.settingsLoading),
    onCopy: async (text: string) => ((await copyToClipboard(text)) ? onCopied() : onShareFailure()),
    onShareFailure,
  };
};
