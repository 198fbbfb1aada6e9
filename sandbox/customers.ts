import type {FastifyRequest} from 'fastify';

import type {Country} from './country';
import {ApiError} from './errors';
import type {Card} from './records';
import {nextId, type Account} from './state';

const readToken = ({headers: {authorization = ''}}: FastifyRequest) => /^Bearer (.+)$/.exec(authorization)?.[1];

/** The member or guest that the request's token belongs to. Throws without a valid one. */
export const requireAccount = (country: Country, request: FastifyRequest): Account => {
  const token = readToken(request);
  if (!token) throw new ApiError(1006);

  const guestId = country.state.guests.get(token);
  if (guestId !== undefined) return known(country.state.accounts[guestId]);

  const identity = country.pool.verifyToken(token);
  if (!identity.ok) throw new ApiError(identity.reason === 'expired' ? 1021 : 1006);
  return known(country.accountOf(identity.username));
};

/** The user pool may hold users that have no back-end account. */
const known = (account: Account | undefined) => {
  if (!account) throw new ApiError(1002);
  return account;
};

/** Whom a cart is priced for. No token is needed there, so an invalid one means a visitor. */
export const findCustomer = (country: Country, request: FastifyRequest) => {
  const externalId = request.headers['x-userid'];
  if (externalId) return country.accounts().find(({user}) => user.external_id === externalId);
  try {
    return requireAccount(country, request);
  } catch (error) {
    if (error instanceof ApiError) return undefined;
    throw error;
  }
};

const isSame = (one: string, other: unknown) => one.toLowerCase() === String(other).toLowerCase();

export const findMember = (country: Country, key: 'email' | 'phone', value: unknown) =>
  value ? country.accounts().find(({user}) => !user.guest && isSame(user[key], value)) : undefined;

export const userRecord = ({user, companies}: Account) => ({
  ...user,
  company: companies.find(({active}) => active) ?? null,
});

const CARD_KINDS: Record<string, Card['kind']> = {3: 'AmericanExpress', 4: 'Visa', 5: 'MasterCard', 6: 'Discovery'};

/** The newest card comes last: the app selects it there. */
export const addCard = ({state}: Country, {cards}: Account, number: string) => {
  const card: Card = {id: nextId(state), last_digits: number.slice(-4), kind: CARD_KINDS[number[0]!] ?? 'Unknown'};
  cards.push(card);
  return card;
};
