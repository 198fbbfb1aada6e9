import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {copyToClipboard} from '@/platform/clipboard';
import {showFailureMessage} from '@/store/failure';

import {strings} from './texts';

/** The member's invitation code and its terms, with the actions of a card that shares it. */
export const useInvitation = (onCopied: () => void) => {
  const dispatch = useDispatch();
  const onShareFailure = () => dispatch(showFailureMessage(strings.SHARE_ERROR()));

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
