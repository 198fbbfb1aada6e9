export type SocialProvider = 'Google' | 'Facebook' | 'SignInWithApple';

export type MailKind = 'sign_up' | 'recover' | 'challenge' | 'phone';

export interface PoolUser {
  username: string;
  email: string;
  name?: string;
  phone?: string;
  password?: string;
  confirmed: boolean;
  mustReset?: boolean;
  provider?: SocialProvider;
}

export interface PoolOptions {
  country: string;
  clientId: string;
  userPoolId: string;
  region: string;
  issuer: (origin: string) => string;
  now: () => number;
  /** Seconds by which new tokens are issued in the past. */
  tokenAge: () => number;
  sendMail: (mail: {to: string; kind: MailKind; code: string}) => void;
  onSocialUser?: (user: PoolUser) => void;
}

export interface Pool {
  add(user: PoolUser): void;
  find(emailOrUsername: string): PoolUser | undefined;
  remove(username: string): void;
  all(): PoolUser[];
  /** Adds the user unconfirmed and mails the code. */
  startSignUp(user: PoolUser): void;
  verifyToken(
    idToken: string,
  ): {ok: true; username: string; email: string} | {ok: false; reason: 'invalid' | 'expired'};
  reset(): void;
  /** One operation of the JSON interface. `origin` is this server's origin as the client sees it. */
  run(operation: string, input: unknown, origin: string): object;
  hosted: HostedSignIn;
}

/** The pool's side of the hosted sign-in page. */
export interface HostedSignIn {
  clientId: string;
  /** The seeded account that signs in through a provider. */
  socialUser(): PoolUser | undefined;
  addSocialUser(provider: SocialProvider): PoolUser;
  /** A code that the app exchanges for tokens, once. */
  grantCode(grant: {username: string; redirectUri: string; challenge?: string}): string;
  exchangeCode(exchange: {code: string; redirectUri: string; verifier?: string}, origin: string): Tokens | undefined;
}

export interface Tokens {
  idToken: string;
  accessToken: string;
  refreshToken: string;
}
