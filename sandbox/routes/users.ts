/*
 * Handles sign-up, sign-in, guests, profile changes and device tokens. A person can exist in two
 * places: as an account of the country, with the profile, and as a user of the pool, with the
 * sign-in data; the account's username links them. Sign-up writes both, a profile update has to
 * keep both in step, and a guest has only an account and a token. Checks for invalid or taken data
 * come before the first change, so a refused request leaves nothing half done.
 */
import {randomUUID} from 'node:crypto';

import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {findMember, requireAccount, userRecord} from '../customers';
import {ApiError} from '../errors';
import {isRecord, pick, readRecord, toPage, toRecord, type Loose} from '../input';
import {blankAccount, blankUser} from '../seed/accounts';
import {nextId, type Account} from '../state';

import {toAddress} from './account';

/**
 * The only fields that a client may set directly; consent flags go through their own conversion.
 */
const USER_KEYS = ['name', 'email', 'phone', 'birthdate', 'id_number', 'accept_poll'] as const;
const UNCONFIRMED = 'UNCONFIRMED';

/**
 * Anything but a string becomes '', so the checks for emptiness also refuse numbers and records.
 */
const text = (value: unknown) => (typeof value === 'string' ? value.trim() : '');

/** Sign-up sends the date as it was typed, "DD/MM/YYYY"; it is optional. */
const readBirthdate = (value: unknown) => {
  if (!text(value)) return null;
  // Without a match the parts are undefined and the date built from them doesn't parse, so a wrong
  // format ends in the same error.
  const [, day, month, year] = /^(\d\d)\/(\d\d)\/(\d{4})$/.exec(text(value)) ?? [];
  const date = `${year}-${month}-${day}`;
  const parsed = new Date(`${date}T00:00:00Z`);
  // The comparison catches days that don't exist: "31/02/2024" gives 2024-02-31, which can roll
  // over into March instead of failing to parse.
  if (Number.isNaN(parsed.getTime()) || !parsed.toISOString().startsWith(date)) throw new ApiError(1096);
  return date;
};

const assertNotTaken = (country: Country, {email, phone}: Loose, self?: Account) => {
  const isTaken = (key: 'email' | 'phone', value: unknown) => {
    // The account passed as self may hold the value already, so a member can send back an
    // unchanged e-mail or phone.
    const holder = findMember(country, key, value);
    return holder && holder !== self;
  };
  // The e-mail is checked first, so if both are taken only that error is reported.
  if (isTaken('email', email)) throw new ApiError(1028);
  if (isTaken('phone', phone)) throw new ApiError(1037, {message: 'PHONE_TAKEN'});
};

/** Members send consent as a record with one flag, guests as the flag itself. */
const isGiven = (consent: unknown, key: string) => Boolean(isRecord(consent) ? consent[key] : consent);

export const userRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    // An account without a username, or whose username the pool doesn't know, does not count as
    // unconfirmed.
    const isUnconfirmed = ({username}: Account) => !!username && country.pool.find(username)?.confirmed === false;

    app.get('/users/me', async request => userRecord(requireAccount(country, request)));

    app.post('/users/sign_up', async request => {
      const user = readRecord(request.body, 'user');
      const [email, name, password, phone] = [user.email, user.name, user.password, user.phone].map(text) as [
        string,
        string,
        string,
        string,
      ];
      // The phone needs a plus sign and at least six digits, with no spaces: "+346001" passes and
      // "+34 600 100" doesn't.
      if (!/^\S+@\S+\.\S+$/.test(email) || !name || !password || !/^\+\d{6,}$/.test(phone)) throw new ApiError(1096);
      const birthdate = readBirthdate(user.birthdate);

      const holder = findMember(country, 'email', email);
      // An account with a legacy status may be taken over by this sign-up, so it is passed on as
      // self. Any other holder of the e-mail makes assertNotTaken throw.
      const legacy = holder?.legacyStatus ? holder : undefined;
      assertNotTaken(country, {email, phone}, legacy);

      // A legacy account keeps its id and whatever else it holds; otherwise a blank one is added.
      const account = legacy ?? country.addAccount(blankAccount(blankUser(nextId(country.state))));
      const details = {email, name, phone, birthdate, subscription: Boolean(user.accepted)};
      Object.assign(account.user, details, {accept_privacy_policies: true});
      // The same username goes to the pool below and is the only link between the two entries.
      account.username = randomUUID();
      // Without this the account would still count as legacy, and another sign-up with its e-mail
      // could take it over.
      account.legacyStatus = undefined;
      // The password goes only to the pool, not into the account. Until the user is confirmed,
      // retrieve_data reports the account as UNCONFIRMED.
      country.pool.startSignUp({username: account.username, email, name, phone, password, confirmed: false});
      return {};
    });

    app.post('/users/sign_in', async request => {
      const email = text(toRecord(request.body).email);
      if (!email) throw new ApiError(1003, {metadata: {value: 'email'}});
      const known = country.pool.find(email);
      // The pool is searched by e-mail here and by username elsewhere. Both branches answer with a
      // username alone.
      if (known) return {username: known.username};
      // Any e-mail gets a code, so that the response doesn't reveal which ones have an account.
      const username = randomUUID();
      // Only the pool gets an entry; no account is created here. The next sign-in with this e-mail
      // finds the entry and gets the same username.
      country.pool.add({username, email, confirmed: true});
      return {username};
    });

    app.post('/users', async (request, reply) => {
      const user = readRecord(request.body, 'user');
      // Contact data of a member: the caller has to sign in, so neither token nor record is given out.
      if (findMember(country, 'email', user.email) ?? findMember(country, 'phone', user.phone)) return {};

      const {account, token} = country.addGuest({
        ...pick(user, USER_KEYS),
        subscription: Boolean(user.newsletter_subscription),
        accept_privacy_policies: Boolean(user.privacy_policies),
      });
      const address = toRecord(toRecord(request.body).address);
      // A guest may come without an address; only one with at least one field is converted and
      // given an id.
      if (Object.keys(address).length) account.user.address = toAddress(nextId(country.state), address);
      // The token travels in a header, so the body has the same form as the user record of other
      // routes.
      reply.header('x-guest-token', token);
      return userRecord(account);
    });

    app.patch('/users/update_me', async request => {
      const account = requireAccount(country, request);
      const changes = readRecord(request.body, 'user');
      const {privacy_policies: policies} = changes;
      // Two forms of the same choice are accepted, and subscription_attributes wins. If neither
      // was sent this is undefined, which is different from a refusal.
      const subscription = changes.subscription_attributes ?? changes.newsletter_subscription;
      assertNotTaken(country, changes, account);
      // Object.assign ignores a false source, so consent that wasn't sent keeps its stored value,
      // while {accepted: false} or a plain false is stored as false.
      Object.assign(
        account.user,
        pick(changes, USER_KEYS),
        subscription !== undefined && {subscription: isGiven(subscription, 'accepted')},
        policies !== undefined && {accept_privacy_policies: isGiven(policies, 'accept')},
      );
      // The pool finds users by e-mail, so without this copy a sign-in with the new address would
      // not find the member.
      const poolUser = account.username && country.pool.find(account.username);
      if (poolUser) Object.assign(poolUser, pick(changes, ['name', 'email', 'phone']));
      return userRecord(account);
    });

    app.post('/users/subscribe_to_newsletter', async request => {
      const subscription = readRecord(request.body, 'subscription');
      // The first condition keeps an account without an e-mail from matching a request that lacks
      // one too. The response is the same whether or not an account was found.
      const account = country.accounts().find(({user}) => user.email && user.email === subscription.email);
      if (account) account.user.subscription = Boolean(subscription.accepted);
      return {};
    });

    app.get('/legacy_users/retrieve_data', async (request, reply) => {
      const account = findMember(country, 'email', toRecord(request.query).email);
      // A legacy status takes precedence over an unconfirmed sign-up. An unknown e-mail and an
      // ordinary account both give 204.
      const status = account?.legacyStatus ?? (account && isUnconfirmed(account) ? UNCONFIRMED : undefined);
      return status ? {cognito_status: status, name: account?.user.name} : reply.code(204).send();
    });

    app.post('/users/user_abandoned_cart', async request => {
      requireAccount(country, request);
      return {};
    });

    app.put('/users/add_device_token', async request => {
      const {deviceTokens} = requireAccount(country, request);
      // A missing token becomes null and is stored as such, not as the text "undefined" or "null".
      const {device_type: type, device_token: token = null} = toRecord(request.body);
      const entry = {
        id: nextId(country.state),
        device_type: String(type),
        device_token: token === null ? null : String(token),
      };
      // Added to the account's own array without a check for duplicates, so a device that
      // registers twice has two entries with different ids.
      deviceTokens.push(entry);
      return {id: entry.id};
    });

    app.put('/users/delete_device_token', async request => {
      const account = requireAccount(country, request);
      const {device_token: token} = toRecord(request.body);
      // Removes every entry with this token, duplicates included. An unknown token changes nothing
      // and gets the same response.
      account.deviceTokens = account.deviceTokens.filter(entry => entry.device_token !== token);
      return {};
    });

    app.get('/users/used_coupons', async request =>
      toPage(requireAccount(country, request).usedCoupons, request.query),
    );
  };
