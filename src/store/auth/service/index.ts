import {backEnd} from './backEnd';
import {deviceData} from './device';
import {members} from './members';

export {INVITED_USER_ID} from './device';
export {
  finishHostedSignIn,
  initializeIdentityClient,
  onHostedSignIn,
  SOCIAL_URL,
  socialTypes,
  startHostedSignIn,
} from './hostedSignIn';
export {getGuestToken} from './members';
export type {PasswordlessStart} from './members';
export {checkSession} from './session';

/** Everything that the slice asks of the back end, the identity service and the device. */
export const authService = {...backEnd, ...members, ...deviceData};
