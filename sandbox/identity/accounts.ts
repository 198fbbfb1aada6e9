/*
 * Keeps the users of one identity pool in memory, together with the codes mailed to them and the
 * timestamps that limit their attempts. The closure shares a single map keyed by username among
 * its functions. A code is stored and mailed by sendCode and later consumed by useCode, and both
 * read the time through the injected clock, so tests can move it.
 */
import {randomInt} from 'node:crypto';

import {PoolFailure} from './failure';
import type {MailKind, PoolOptions, PoolUser} from './types';

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
export const CODE_LIFE = 10 * MINUTE;
const HOURLY_LIMIT = 5;

export interface Account {
  user: PoolUser;
  /**
   * One code per kind: sending another overwrites the previous one, which then stops working.
   */
  codes: Partial<Record<MailKind, {text: string; until: number}>>;
  /** Timestamps for rate limiting: code requests and failed password changes. */
  past: Partial<Record<MailKind | 'failed_change', number[]>>;
  verifiedPhone?: string;
}

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** The pool's accounts and the codes sent to them. */
export const createAccounts = ({now, sendMail}: Pick<PoolOptions, 'now' | 'sendMail'>) => {
  const accounts = new Map<string, Account>();

  // An exact username wins. Otherwise the name is compared with e-mails and usernames, ignoring
  // case.
  const find = (name: string) =>
    accounts.get(name) ??
    [...accounts.values()].find(({user}) => isSame(user.email, name) || isSame(user.username, name));

  const get = (name: string) => {
    const account = find(name);
    if (!account) throw new PoolFailure('UserNotFoundException');
    return account;
  };

  const add = (user: PoolUser) => {
    // E-mails are unique: registering one again replaces its user.
    const holder = find(user.email);
    if (holder) accounts.delete(holder.user.username);
    const account: Account = {user: {...user}, codes: {}, past: {}};
    accounts.set(user.username, account);
    return account;
  };

  // Records the attempt only if it is allowed, so refused ones don't prolong the wait. With five
  // in the last hour, the sixth throws.
  const limit = ({past}: Account, event: keyof Account['past']) => {
    const recent = (past[event] ?? []).filter(time => time > now() - HOUR);
    if (recent.length >= HOURLY_LIMIT) throw new PoolFailure('LimitExceededException');
    past[event] = [...recent, now()];
  };

  const sendCode = (account: Account, kind: MailKind) => {
    const {email, phone} = account.user;
    const to = kind === 'phone' ? phone : email;
    if (!to) throw new PoolFailure('InvalidParameterException', 'User has no phone number.');

    // Codes for challenges and phone numbers aren't limited.
    if (kind === 'sign_up' || kind === 'recover') limit(account, kind);
    // Padding keeps six digits: 42 becomes '000042'.
    const text = String(randomInt(1_000_000)).padStart(6, '0');
    account.codes[kind] = {text, until: now() + CODE_LIFE};
    sendMail({to, kind, code: text});

    return {
      CodeDeliveryDetails:
        kind === 'phone'
          ? {AttributeName: 'phone_number', DeliveryMedium: 'SMS', Destination: `+*******${to.slice(-4)}`}
          : {AttributeName: 'email', DeliveryMedium: 'EMAIL', Destination: to.replace(/^(.).*@(.).*$/, '$1***@$2***')},
    };
  };

  /** A correct code can be used only once. */
  const useCode = ({codes}: Account, kind: MailKind, text: string) => {
    const code = codes[kind];
    // A code is already expired at the exact end of its life.
    if (!code || code.until <= now()) throw new PoolFailure('ExpiredCodeException');
    if (code.text !== text) throw new PoolFailure('CodeMismatchException');
    delete codes[kind];
  };

  return {
    find,
    get,
    add,
    limit,
    sendCode,
    useCode,
    remove: (username: string) => accounts.delete(username),
    all: () => [...accounts.values()].map(({user}) => user),
    clear: () => accounts.clear(),
  };
};

export type Accounts = ReturnType<typeof createAccounts>;
