import {isIos} from '@/config/device';
import {PERMISSION_STATUS, type PermissionStatus} from '@/utils/permissionsUtils';
import {strings} from '@/utils/permissionsUtils/texts';

import {showSystemAlert} from '../alert';

import {openSettings} from './settings';

export interface Permission {
  /** The prefix of its alerts' texts. */
  name: 'CAMERA' | 'GEOLOCATION';
  getPermission: () => Promise<PermissionStatus>;
  requestPermission: () => Promise<PermissionStatus>;
}

const {AUTHORIZED, DENIED, RESTRICTED} = PERMISSION_STATUS;

const ignore = () => undefined;

const showSettingsAlert = ({name}: Permission) =>
  showSystemAlert({
    title: strings[`${name}_RESTRICTED_ALERT_TITLE`](),
    message: strings[`${name}_RESTRICTED_ALERT_CONTENT`](),
    buttons: openSettings
      ? [
          {text: strings[`${name}_RESTRICTED_ALERT_DENY`](), isCancel: true},
          {text: strings[`${name}_RESTRICTED_ALERT_OPEN_SETTINGS`](), onPress: openSettings},
        ]
      : undefined,
  });

const showBlockedAlert = ({name}: Permission) =>
  showSystemAlert({
    title: strings[`${name}_BLOCKED_ALERT_TITLE`](),
    message: strings[`${name}_BLOCKED_ALERT_CONTENT`](),
  });

/** Shows the system's prompt, and runs the callback if the customer agrees. */
export const askFor = async <Result>(permission: Permission, onGranted: () => Result) =>
  (await permission.requestPermission().catch(ignore)) === AUTHORIZED ? onGranted() : undefined;

/** Runs the callback once the permission is granted: asks where the system still can, and explains where it can't. */
export const safeRequest = async <Result>(permission: Permission, onGranted: () => Result) => {
  const status = await permission.getPermission().catch(ignore);
  if (status === AUTHORIZED) return onGranted();
  if (status === RESTRICTED && isIos) showBlockedAlert(permission);
  else if (status === DENIED && isIos) showSettingsAlert(permission);
  else if (status) {
    // Only a request tells whether Android still asks. Until then the library reports what the last one found, even if
    // the customer has chosen "Ask every time" since, or installed the app anew from a backup.
    const answer = await permission.requestPermission().catch(ignore);
    if (answer === AUTHORIZED) return onGranted();
    if (answer === RESTRICTED && status === RESTRICTED) showSettingsAlert(permission);
  }
  return undefined;
};
