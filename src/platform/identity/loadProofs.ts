import {IdentityError} from './error';

/** Only a sign-in needs hash functions, so they stay out of the first bundle. */
export const loadProofs = () =>
  import('./proofs').catch(() => {
    throw new IdentityError('NetworkError', 'The code for signing in did not load.');
  });

/** A browser may block the hosted page's window if a download comes between the press and its opening. */
export const preloadProofs = () => void loadProofs().catch(() => undefined);
