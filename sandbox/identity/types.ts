import type {FastifyPluginAsync} from 'fastify';

export interface PoolUser {
  username: string;
  email: string;
  name?: string;
  phone?: string;
  password?: string;
  confirmed: boolean;
  mustReset?: boolean;
  provider?: 'Google' | 'Facebook' | 'SignInWithApple';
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
  sendMail: (mail: {to: string; kind: 'sign_up' | 'recover' | 'challenge' | 'phone'; code: string}) => void;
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
}

export type CreatePool = (options: PoolOptions) => Pool;
/** The routes of one pool; the server registers them under its country's prefix. */
export type IdentityRoutes = (pool: Pool) => FastifyPluginAsync;
