import {useEffect} from 'react';

import {useIsFocused} from '@/app/navigation/screenNavigation';
import {useDispatch} from '@/app/useDispatch';
import {useSelector} from '@/app/useSelector';
import {isLoggedUserSelector} from '@/store/auth/selectors';
import dialog from '@/store/dialog/actions';
import {dialogNames, getDialog} from '@/store/dialog/catalogue';

/** Invites visitors and guests to sign in, whenever the tab is shown. */
export const useGuestInvitation = () => {
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  // On a slow network a member can open the tab before their record has loaded.
  const isGuest = useSelector(state => !isLoggedUserSelector(state) && !state.auth.currentUserLoading);

  useEffect(() => {
    if (!isFocused || !isGuest) return undefined;
    const invitation = getDialog(dialogNames.FORNO_POINTS_GUEST);
    dispatch(dialog.showDialog(invitation));
    return () => dispatch(dialog.closeDialog(0, invitation));
  }, [dispatch, isFocused, isGuest]);
};
