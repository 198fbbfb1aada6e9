import {report} from './report';
import type {LoginEvent} from './selligent.types';

/** Tells the marketing service who has signed in. */
export const sendLoginEvent = (event: LoginEvent): void => report('selligent', 'UserLogin', event);

/** Gives the marketing service the push token. Only Android needs it. */
export const setFirebaseToken: (token: string) => void = () => {};
