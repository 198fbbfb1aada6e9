import {useFlag} from '@/app/useFlag';
import type {FornoPointsGuestContent} from '@/store/dialog/catalogue/account';
import {shouldShowLoyalty} from '@/store/settings/flags';

import type {DialogProps} from '../../types';

import {FornoPointsGuestClassic} from './FornoPointsGuestClassic';
import {FornoPointsGuestLoyalty} from './FornoPointsGuestLoyalty';

/** Invites visitors and guests to collect points. The tab behind it needs an account, so closing leads to the menu. */
const FornoPointsGuest = ({visible, dialogContent, onCloseDialog}: DialogProps<FornoPointsGuestContent>) => {
  const {onLogIn, onSignIn, goToMenu} = dialogContent;
  const Body = useFlag(shouldShowLoyalty) ? FornoPointsGuestLoyalty : FornoPointsGuestClassic;

  const closeAfter = (action: () => void) => () => {
    action();
    onCloseDialog();
  };

  return (
    <Body
      onClose={closeAfter(goToMenu)}
      onLogIn={closeAfter(onLogIn)}
      onSignIn={closeAfter(onSignIn)}
      visible={visible}
    />
  );
};

export default FornoPointsGuest;
