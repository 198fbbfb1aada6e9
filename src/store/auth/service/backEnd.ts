import {CARD_TYPE} from '@/config/country';
import api, {getContent, headers, requireContent} from '@/platform/api';
import {poll, singlePoll} from '@/platform/api/poller';
import type {ApiResponse} from '@/platform/http/types';
import {path} from '@/platform/http/url';
import {snakeKeys} from '@/utils/keys';

import {denormalizeAddress, type denormalizeCreateUser, type denormalizeGuestUser} from '../normalisers';
import type {
  AddressValues,
  CardData,
  LegacyAccount,
  RawAddress,
  RawCard,
  RawCardInscription,
  RawCompany,
  RawUsedCoupons,
  RawUser,
} from '../types';

const INSCRIPTION_DEADLINE = 120_000;

interface Job {
  token: string;
}

/** A company form's values, with the identification type already converted to a string. */
type CompanyBody = Record<string, unknown>;

const getJob =
  <Result>() =>
  ({token}: Job) =>
    api.get<Result>('/users_job', undefined, {headers: {[headers.JOB_AUTH]: token}});

/** Starts the inscription where the build country's gateway has one. */
const startInscription = (card?: CardData): Promise<ApiResponse<Job>> | undefined => {
  if (CARD_TYPE === 'oneclick') return api.post('/users/cards/oneclick/init_inscription', {});
  if (CARD_TYPE !== 'powertranz') return undefined;
  return api.post('/users/cards/powertranz', {
    card: {card_number: card?.cardNumber, expiry_date: card?.expiryDate},
  });
};

export const backEnd = {
  /** The user behind the given token, or else behind the client's own. */
  getUserInfo: (idToken?: string) => {
    const options = idToken
      ? {headers: {[headers.AUTHORIZATION]: `Bearer ${idToken}`, [headers.USER_EMAIL]: null}}
      : {};
    return api.get<RawUser>('/users/me', undefined, options);
  },
  signup: (user: ReturnType<typeof denormalizeCreateUser>) => api.post('/users/sign_up', {user}),
  /** Returns the name that the identity service knows the e-mail by. */
  signIn: (email: string) => api.post<{username?: string}>('/users/sign_in', {email}),
  createGuestUser: async (guest: ReturnType<typeof denormalizeGuestUser>) =>
    requireContent(await api.post<RawUser>('/users', guest)),
  updateUserData: (body: object) => api.patch<RawUser>('/users/update_me', body),
  subscribeToNewsletter: ({newsletterSubscription, email}: {newsletterSubscription?: boolean; email: string}) =>
    api.post('/users/subscribe_to_newsletter', {subscription: {accepted: newsletterSubscription, email}}),
  onBoardingUser: ({Username}: {Username: string}) =>
    api.get<LegacyAccount>('/legacy_users/retrieve_data', {email: Username}),
  getCoupons: (page: number) => api.get<RawUsedCoupons>('/users/used_coupons', {page}),

  getCards: () => getContent<RawCard[]>('/users/cards'),
  deleteCard: (id: number): Promise<ApiResponse> => {
    const request = api.delete<Job>(path`/users/cards/${CARD_TYPE}/${id}`);
    return CARD_TYPE === 'oneclick' ? poll(request, getJob()) : request;
  },
  /** Stops asking once nobody waits for the page any more. */
  createCardInscription: async (card?: CardData, isAwaited = () => true): Promise<ApiResponse<RawCardInscription>> => {
    const request = startInscription(card);
    if (!request) return {ok: false, problem: null};
    const started = await request;
    if (!started.ok || !started.data) return started as ApiResponse<RawCardInscription>;
    return singlePoll(getJob<RawCardInscription>(), started.data, {
      interval: null,
      deadline: INSCRIPTION_DEADLINE,
      keepEmpty: false,
      isPending: ({status}) => status === 204 && isAwaited(),
    });
  },

  getUserAddresses: () => api.get<RawAddress[]>('/addresses'),
  createAddress: (address: AddressValues) => api.post<RawAddress>('/addresses', denormalizeAddress(address)),
  updateAddress: (address: AddressValues & {id: number}) =>
    api.patch<RawAddress>(path`/addresses/${address.id}`, denormalizeAddress(address)),
  deleteAddress: (id: number) => api.delete(path`/addresses/${id}`),

  getCompanies: () => api.get<RawCompany[]>('/users/companies'),
  createCompany: (company: CompanyBody) => api.post<RawCompany>('/users/companies', {company: snakeKeys(company)}),
  editCompany: ({company, id}: {company: CompanyBody; id: number}) =>
    api.patch<RawCompany>(path`/users/companies/${id}`, {company: snakeKeys(company)}),
  deleteCompany: (id: number) => api.delete(path`/users/companies/${id}`),

  abandonedCart: ({dateTimeout, viewName}: {dateTimeout: Date; viewName: string | null}) =>
    api.post('/users/user_abandoned_cart', {user_abandoned_cart: {date_timeout: dateTimeout, view_name: viewName}}),
};
