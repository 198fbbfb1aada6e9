import {VERSION} from '@/config/device';
import {isLowerVersion} from '@/utils/versions';

import {isLoggedUserSelector} from '../auth/selectors';
import {dialogNames, getDialog} from '../dialog/catalogue';
import type {DialogDescriptor} from '../dialog/types';
import {getOldUsersDialogWasShown, setOldUsersDialogWasShown} from '../loyalties/service';
import {isOrderingSelector} from '../order/selectors';
import {shouldShowLoyalty, shouldShowMemberGetMember} from '../settings/flags';
import type {RootState} from '../types';

import {pizzaCouponCounter, shareWithFriendsCounter} from './service';

const GUEST_USER_KEY = 'guestUserKey';
const MAX_COUPON_DIALOGS = 2;
const MAX_SHARE_DIALOGS = 3;

const takeLoyaltyNotice = async (): Promise<boolean> => {
  if ((await getOldUsersDialogWasShown()) === true) return false;
  await setOldUsersDialogWasShown(true);
  return true;
};

/**
 * The dialogs that greet the customer on the menu, in order. Choosing one uses up one of its showings. A customer who has
 * gone on gets only the forced update, unless it would end an order.
 */
export const chooseStartUpDialogs = async (state: RootState, isOnMenu: boolean): Promise<DialogDescriptor[]> => {
  const {checkUpdate, showAppFreePizzaCouponModal, percentageDiscountPerInvitation} = state.settings.settings;
  const userKey = String(state.auth.currentUser?.id || GUEST_USER_KEY);
  const dialogs: DialogDescriptor[] = [];

  if (isLowerVersion(VERSION, String(checkUpdate)) && !isOrderingSelector(state)) {
    dialogs.push(getDialog(dialogNames.UPDATE_APP)(true));
  }
  if (!isOnMenu) return dialogs;

  const hasCoupon = showAppFreePizzaCouponModal && state.delivery.selectedStore?.open;
  if (hasCoupon && (await pizzaCouponCounter.take(userKey, MAX_COUPON_DIALOGS))) {
    dialogs.push(getDialog(dialogNames.COUPON_STEPS));
  }

  const canShare = shouldShowMemberGetMember() && (await shareWithFriendsCounter.take(userKey, MAX_SHARE_DIALOGS));
  if (canShare && percentageDiscountPerInvitation) dialogs.push(getDialog(dialogNames.SHARE_WITH_FRIENDS));

  if (shouldShowLoyalty() && isLoggedUserSelector(state) && (await takeLoyaltyNotice())) {
    dialogs.push(getDialog(dialogNames.LOYALTY_OLD_USERS));
  }
  return dialogs;
};
