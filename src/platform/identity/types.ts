export interface IdentityTokens {
  idToken: string;
  accessToken: string;
  refreshToken: string;
}

/** The pool has sent a code and waits for it. A plain object, so it can be stored while the customer looks for the code. */
export interface CodeChallenge {
  username: string;
  session: string;
  parameters: Record<string, string>;
}

/** The result of a step of the sign-in by code. */
export type CodeSignIn =
  {tokens: IdentityTokens; challenge?: undefined} | {challenge: CodeChallenge; tokens?: undefined};

export type IdentityProvider = 'Google' | 'Facebook' | 'SignInWithApple';

/** A visit to the hosted sign-in page. `verifier` is a secret until the visit has ended. */
export interface HostedSignIn {
  url: string;
  redirectUri: string;
  state: string;
  verifier: string;
}
