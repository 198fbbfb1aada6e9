import {createHash, randomBytes, randomUUID} from 'node:crypto';

import type {Loose} from '../input';

import {type Account, CODE_LIFE, createAccounts} from './accounts';
import {PoolFailure} from './failure';
import {readText, toInput} from './input';
import {createSignIn} from './signIn';
import {createTokens} from './tokens';
import type {HostedSignIn, Pool, PoolOptions, PoolUser} from './types';

type Operation = (input: Loose, origin: string) => object;

const PASSWORD_RULES = [/.{8}/, /[a-z]/, /[A-Z]/, /\d/, /[^\w\s]|_/];

const readNewPassword = (input: Loose, key: string) => {
  const password = readText(input, key);
  if (!PASSWORD_RULES.every(rule => rule.test(password))) throw new PoolFailure('InvalidPasswordException');
  return password;
};

const readAttributes = ({UserAttributes = []}: Loose) =>
  Object.fromEntries(
    (Array.isArray(UserAttributes) ? UserAttributes : []).map(attribute => {
      const {Name, Value} = toInput(attribute);
      return [String(Name), String(Value)];
    }),
  );

/** The PKCE challenge sent with an authorisation request, so that nobody else can exchange the code. */
const toChallenge = (verifier: string) => createHash('sha256').update(verifier).digest('base64url');

export const createPool = (options: PoolOptions): Pool => {
  const {clientId, now, onSocialUser} = options;
  const accounts = createAccounts(options);
  const tokens = createTokens(options);
  const signIn = createSignIn(options, accounts, tokens);
  const hostedCodes = new Map<string, Parameters<HostedSignIn['grantCode']>[0] & {until: number}>();

  const readCaller = (input: Loose): Account => {
    const account = accounts.find(tokens.readAccess(readText(input, 'AccessToken')));
    if (!account) throw new PoolFailure('NotAuthorizedException', 'Invalid Access Token');
    return account;
  };

  const readPhoneOwner = (input: Loose) => {
    const account = readCaller(input);
    if (readText(input, 'AttributeName') !== 'phone_number')
      throw new PoolFailure('InvalidParameterException', 'Only the phone number can be verified.');
    return account;
  };

  const register = (user: PoolUser) => accounts.sendCode(accounts.add({...user, confirmed: false}), 'sign_up');

  const operations: Record<string, Operation> = {
    InitiateAuth: signIn.start,
    RespondToAuthChallenge: signIn.respond,

    SignUp: input => {
      const name = readText(input, 'Username');
      const password = readNewPassword(input, 'Password');
      const attributes = readAttributes(input);
      const email = attributes.email ?? name;
      if (!/^\S+@\S+$/.test(email)) throw new PoolFailure('UserLambdaValidationException');
      if (accounts.find(name) ?? accounts.find(email)) throw new PoolFailure('UsernameExistsException');

      const username = name.includes('@') ? randomUUID() : name;
      const delivery = register({
        username,
        email,
        name: attributes.name,
        phone: attributes.phone_number,
        password,
        confirmed: false,
      });
      return {UserSub: username, UserConfirmed: false, ...delivery};
    },

    ConfirmSignUp: input => {
      const account = accounts.get(readText(input, 'Username'));
      if (account.user.confirmed)
        throw new PoolFailure('NotAuthorizedException', 'User cannot be confirmed. Current status is CONFIRMED');
      accounts.useCode(account, 'sign_up', readText(input, 'ConfirmationCode'));
      account.user.confirmed = true;
      return {};
    },

    ResendConfirmationCode: input => {
      const account = accounts.get(readText(input, 'Username'));
      if (account.user.confirmed) throw new PoolFailure('InvalidParameterException', 'User is already confirmed.');
      return accounts.sendCode(account, 'sign_up');
    },

    ForgotPassword: input => {
      const account = accounts.get(readText(input, 'Username'));
      if (!account.user.confirmed)
        throw new PoolFailure('InvalidParameterException', 'Cannot reset password: there is no verified email.');
      return accounts.sendCode(account, 'recover');
    },

    ConfirmForgotPassword: input => {
      const account = accounts.get(readText(input, 'Username'));
      const password = readNewPassword(input, 'Password');
      accounts.useCode(account, 'recover', readText(input, 'ConfirmationCode'));
      Object.assign(account.user, {password, mustReset: false});
      return {};
    },

    ChangePassword: input => {
      const account = readCaller(input);
      const previous = readText(input, 'PreviousPassword');
      const proposed = readNewPassword(input, 'ProposedPassword');
      if (account.user.password !== previous) {
        accounts.limit(account, 'failed_change');
        throw new PoolFailure('NotAuthorizedException');
      }
      account.user.password = proposed;
      return {};
    },

    GetUserAttributeVerificationCode: input => accounts.sendCode(readPhoneOwner(input), 'phone'),

    VerifyUserAttribute: input => {
      const account = readPhoneOwner(input);
      accounts.useCode(account, 'phone', readText(input, 'Code'));
      account.verifiedPhone = account.user.phone;
      return {};
    },

    GetUser: input => {
      const {user, verifiedPhone} = readCaller(input);
      const attributes = {
        sub: user.username,
        email: user.email,
        email_verified: String(user.confirmed),
        name: user.name,
        phone_number: user.phone,
        phone_number_verified: user.phone && String(user.phone === verifiedPhone),
      };
      return {
        Username: user.username,
        UserAttributes: Object.entries(attributes).flatMap(([Name, Value]) => (Value ? [{Name, Value}] : [])),
      };
    },

    GlobalSignOut: input => {
      tokens.revokeAll(readCaller(input).user.username);
      return {};
    },

    RevokeToken: input => {
      tokens.revoke(readText(input, 'Token'));
      return {};
    },
  };

  const run: Pool['run'] = (operation, body, origin) => {
    const operate = Object.hasOwn(operations, operation) ? operations[operation] : undefined;
    if (!operate) throw new PoolFailure('UnknownOperationException');
    const input = toInput(body);
    if (input.ClientId !== undefined && input.ClientId !== clientId) throw new PoolFailure('ResourceNotFoundException');
    return operate(input, origin);
  };

  const hosted: HostedSignIn = {
    clientId,
    socialUser: () => accounts.all().find(({provider}) => provider),
    addSocialUser: provider => {
      const number = accounts.all().filter(user => user.provider).length + 1;
      const {user} = accounts.add({
        username: `${provider.toLowerCase()}_${randomUUID()}`,
        email: `social${number}@sandbox.test`,
        name: `Social ${number}`,
        confirmed: true,
        provider,
      });
      onSocialUser?.(user);
      return user;
    },
    grantCode: grant => {
      const code = randomBytes(24).toString('base64url');
      hostedCodes.set(code, {...grant, until: now() + CODE_LIFE});
      return code;
    },
    exchangeCode: ({code, redirectUri, verifier}, origin) => {
      const grant = hostedCodes.get(code);
      hostedCodes.delete(code);
      const user = grant && accounts.find(grant.username)?.user;
      if (!user || grant.until <= now() || grant.redirectUri !== redirectUri) return undefined;
      if (grant.challenge && grant.challenge !== toChallenge(verifier ?? '')) return undefined;
      return tokens.open(user, origin);
    },
  };

  return {
    add: accounts.add,
    find: name => accounts.find(name)?.user,
    remove: accounts.remove,
    all: accounts.all,
    startSignUp: register,
    verifyToken: idToken => {
      const claims = tokens.readId(idToken);
      if (!claims) return {ok: false, reason: 'invalid'};
      const {username, email, isExpired} = claims;
      return isExpired ? {ok: false, reason: 'expired'} : {ok: true, username, email};
    },
    reset: () => [accounts, tokens, signIn, hostedCodes].forEach(part => part.clear()),
    run,
    hosted,
  };
};
