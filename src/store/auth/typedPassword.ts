import type {Credentials} from './types';

let typed: Credentials | null = null;

/**
 * Keeps a typed password for the next step of signing in or up. It stays in memory: the store and route parameters are
 * visible to analytics and session recording.
 */
export const keepPassword = ({email, password}: Credentials): void => {
  typed = {email: email.toLowerCase(), password};
};

/** The password that was last typed for this e-mail, until somebody has signed in. */
export const getTypedPassword = (email?: string): string | undefined =>
  email && typed?.email === email.toLowerCase() ? typed.password : undefined;

export const clearTypedPassword = (): void => {
  typed = null;
};
