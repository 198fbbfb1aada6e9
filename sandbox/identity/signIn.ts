import {randomBytes} from 'node:crypto';

import type {Loose} from '../input';

import {type Account, type Accounts, CODE_LIFE} from './accounts';
import {PoolFailure} from './failure';
import {readRecord, readText} from './input';
import {type Handshake, startHandshake} from './srp';
import {TOKEN_LIFE, type TokenDesk} from './tokens';
import type {PoolOptions, Tokens} from './types';

const MAX_CODE_ATTEMPTS = 3;
const TIMESTAMP = /^[A-Z][a-z]{2} [A-Z][a-z]{2} [1-9]\d? \d\d:\d\d:\d\d UTC \d{4}$/;

interface Attempt {
  username: string;
  until: number;
  handshake?: Handshake;
  attemptsLeft?: number;
}

const toResult = ({idToken, accessToken, refreshToken}: Omit<Tokens, 'refreshToken'> & Partial<Tokens>) => ({
  AuthenticationResult: {
    IdToken: idToken,
    AccessToken: accessToken,
    RefreshToken: refreshToken,
    ExpiresIn: TOKEN_LIFE,
    TokenType: 'Bearer',
  },
  ChallengeParameters: {},
});

const assertCanSignIn = ({user}: Account) => {
  if (!user.confirmed) throw new PoolFailure('UserNotConfirmedException');
  if (user.mustReset) throw new PoolFailure('PasswordResetRequiredException');
};

/** The pool's sign-in flows: password, e-mailed code and refresh token. */
export const createSignIn = ({now, userPoolId}: PoolOptions, accounts: Accounts, tokens: TokenDesk) => {
  const poolName = userPoolId.slice(userPoolId.indexOf('_') + 1);
  const attempts = new Map<string, Attempt>();

  const open = (attempt: Attempt) => {
    const session = randomBytes(64).toString('base64');
    attempts.set(session, attempt);
    return session;
  };

  /** A session is valid for one challenge response. */
  const take = (session: string) => {
    const attempt = attempts.get(session);
    attempts.delete(session);
    if (!attempt || attempt.until <= now())
      throw new PoolFailure('NotAuthorizedException', 'Invalid session for the user.');
    return attempt;
  };

  const finish = (account: Account, origin: string) => {
    assertCanSignIn(account);
    return toResult(tokens.open(account.user, origin));
  };

  const askPassword = (input: Loose) => {
    const {user} = accounts.get(readText(input, 'USERNAME'));
    const clientKey = readText(input, 'SRP_A');
    // Social and code-only accounts have no password.
    if (!user.password) throw new PoolFailure('NotAuthorizedException');
    const handshake = startHandshake({poolName, username: user.username, password: user.password}, clientKey);
    if (!handshake) throw new PoolFailure('InvalidParameterException', 'Invalid SRP_A.');

    const session = open({username: user.username, until: now() + CODE_LIFE, handshake});
    return {
      ChallengeName: 'PASSWORD_VERIFIER',
      ChallengeParameters: {
        USER_ID_FOR_SRP: user.username,
        USERNAME: user.username,
        SALT: handshake.salt,
        SRP_B: handshake.serverKey,
        SECRET_BLOCK: session,
      },
      Session: session,
    };
  };

  const codeChallenge = (username: string, until: number, attemptsLeft: number) => ({
    ChallengeName: 'CUSTOM_CHALLENGE',
    ChallengeParameters: {USERNAME: username},
    Session: open({username, until, attemptsLeft}),
  });

  const startCode = (input: Loose) => {
    const account = accounts.get(readText(input, 'USERNAME'));
    assertCanSignIn(account);
    accounts.sendCode(account, 'challenge');
    return codeChallenge(account.user.username, now() + CODE_LIFE, MAX_CODE_ATTEMPTS);
  };

  const start = (input: Loose, origin: string) => {
    const parameters = readRecord(input, 'AuthParameters');
    switch (readText(input, 'AuthFlow')) {
      case 'USER_SRP_AUTH':
        return askPassword(parameters);
      case 'CUSTOM_AUTH':
        return startCode(parameters);
      case 'REFRESH_TOKEN':
      case 'REFRESH_TOKEN_AUTH': {
        const findUser = (username: string) => accounts.find(username)?.user;
        return toResult(tokens.refresh(readText(parameters, 'REFRESH_TOKEN'), origin, findUser));
      }
      case 'USER_PASSWORD_AUTH': {
        const account = accounts.get(readText(parameters, 'USERNAME'));
        if (account.user.password !== readText(parameters, 'PASSWORD')) throw new PoolFailure('NotAuthorizedException');
        return finish(account, origin);
      }
      default:
        throw new PoolFailure('InvalidParameterException', 'Unsupported AuthFlow.');
    }
  };

  const verifyPassword = (responses: Loose, origin: string) => {
    const secretBlock = readText(responses, 'PASSWORD_CLAIM_SECRET_BLOCK');
    const {username, handshake} = take(secretBlock);
    const claim = {
      secretBlock,
      timestamp: readText(responses, 'TIMESTAMP'),
      signature: readText(responses, 'PASSWORD_CLAIM_SIGNATURE'),
    };
    if (!TIMESTAMP.test(claim.timestamp)) throw new PoolFailure('InvalidParameterException', 'Wrong TIMESTAMP format.');
    if (!handshake?.accepts(claim)) throw new PoolFailure('NotAuthorizedException');
    return finish(accounts.get(username), origin);
  };

  const verifyCode = (session: string, code: string, origin: string) => {
    const {username, until, attemptsLeft = 0} = take(session);
    const account = accounts.get(username);
    try {
      accounts.useCode(account, 'challenge', code);
    } catch {
      if (attemptsLeft <= 1) throw new PoolFailure('NotAuthorizedException');
      return codeChallenge(username, until, attemptsLeft - 1);
    }
    return finish(account, origin);
  };

  const respond = (input: Loose, origin: string) => {
    const responses = readRecord(input, 'ChallengeResponses');
    switch (readText(input, 'ChallengeName')) {
      case 'PASSWORD_VERIFIER':
        return verifyPassword(responses, origin);
      case 'CUSTOM_CHALLENGE':
        return verifyCode(readText(input, 'Session'), readText(responses, 'ANSWER'), origin);
      default:
        throw new PoolFailure('InvalidParameterException', 'Unsupported ChallengeName.');
    }
  };

  return {start, respond, clear: () => attempts.clear()};
};
