import {COUNTRIES, type CountryCode} from '../countries';
import type {PoolUser} from '../identity/types';
import type {Address, Card, Company, User} from '../records';
import type {Account} from '../state';

import {seedPlaces} from './places';

export const PASSWORD = 'Prueba-123';
const MEMBER_SINCE = '2023-03-01T12:00:00.000Z';

const emailOf = (name: string) => `${name}@sandbox.test`;
const usernameOf = (name: string) => `pool-${name}`;

/** The pool's users. Unconfirmed ones go through sign-up, so that their code is in the mailbox. */
export const seedPoolUsers = (code: CountryCode): PoolUser[] => {
  const person = (name: string, fullName: string, changes: Partial<PoolUser> = {}): PoolUser => ({
    username: usernameOf(name),
    email: emailOf(name),
    name: fullName,
    phone: PHONELESS.includes(name) ? undefined : phoneOf(code, name),
    password: PASSWORD,
    confirmed: true,
    ...changes,
  });
  return [
    person('ana', 'Ana Prueba'),
    person('bea', 'Bea Prueba'),
    person('sinfono', 'Simón Sinfono'),
    person('nuevo', 'Nuria Nueva', {confirmed: false}),
    person('social', 'Sofía Social', {password: undefined, provider: 'Google'}),
    person('clave', 'Clara Clave', {mustReset: true}),
    person('solopool', 'Sol Opool'),
  ];
};

const PHONELESS = ['sinfono', 'social', 'solopool'];
const IDS = {ana: 1, bea: 2, sinfono: 3, nuevo: 4, antiguo: 5, social: 6, clave: 7};
type Name = keyof typeof IDS;

const phoneOf = (code: CountryCode, name: string) => {
  const {phoneCode, phoneLength} = COUNTRIES[code];
  const id = IDS[name as Name] ?? 0;
  return `${phoneCode}9${String(id).padStart(phoneLength - phoneCode.length - 1, '0')}`;
};

/** A customer record with default values. */
export const blankUser = (id: number): User => ({
  id,
  external_id: `member-${id}`,
  guest: false,
  name: '',
  email: '',
  phone: '',
  birthdate: null,
  id_number: null,
  subscription: false,
  accept_poll: false,
  accept_privacy_policies: false,
  total_points: 0,
  total_exp_points: 0,
  loyalty_level: 1,
  subscription_at: new Date().toISOString(),
  points: [],
  invitation_code: `SOCIO${id}`,
  used_code: 0,
  address: null,
});

export const blankAccount = (user: User): Account => ({
  user,
  addresses: [],
  cards: [],
  companies: [],
  usedCoupons: [],
  deviceTokens: [],
});

const savedAddress = (code: CountryCode, placeId: string, rest: Pick<Address, 'id' | 'kind' | 'commune'>): Address => {
  const place = seedPlaces(code).find(({id}) => id === placeId)!;
  return {
    ...rest,
    text_address: [place.street, place.number].filter(Boolean).join(' '),
    full_address: place.text,
    latitude: String(place.latitude),
    longitude: String(place.longitude),
    apartment_details: 'Depto 4B',
    dispatch_note: 'Tocar el timbre dos veces',
    region: COUNTRIES[code].city,
    google_place_id: place.id,
  };
};

/** The numbers have valid check digits where the country's form tests them. */
const COMPANY_PAPERS: Record<CountryCode, {type: string; numbers: [string, string]; postcode: string | null}> = {
  cl: {type: 'RUT', numbers: ['76000001', '76000002'], postcode: null},
  es: {type: 'NIF', numbers: ['76000001', '76000002'], postcode: null},
  pt: {type: 'NIF', numbers: ['500000000', '500000018'], postcode: '1100-148'},
  pa: {type: 'RUC', numbers: ['155600001-2-2020', '155600002-2-2021'], postcode: '0801'},
  cr: {type: 'Cédula Jurídica', numbers: ['3101000001', '3101000002'], postcode: null},
  gt: {type: 'NIT', numbers: ['7600001-K', '7600002-8'], postcode: '01001'},
};

const companiesOfAna = (code: CountryCode): Company[] =>
  ['Panadería Prueba', 'Imprenta Prueba'].map((name, index) => ({
    id: 301 + index,
    name,
    identification_type: COMPANY_PAPERS[code].type,
    identification_number: COMPANY_PAPERS[code].numbers[index]!,
    phone: phoneOf(code, 'ana'),
    fax_number: phoneOf(code, 'ana'),
    trade_name: name,
    email: emailOf('ana'),
    active: index === 0,
    text_address: seedPlaces(code)[0]!.text,
    city: COUNTRIES[code].city,
    postcode: COMPANY_PAPERS[code].postcode,
  }));

const cardsOfAna: Card[] = [
  {id: 401, last_digits: '4242', kind: 'Visa'},
  {id: 402, last_digits: '0003', kind: 'MasterCard'},
  {id: 403, last_digits: '0002', kind: 'Visa'},
];

const couponsOfAna = ['PIZZA10', 'MENOS5', 'ENVIO', 'EFECTIVO', 'ONLINE', 'MIN20', 'SOLOFAMILIAR'];

export const seedAccounts = (code: CountryCode): Record<string, Account> => {
  const account = (name: Name, fullName: string, user: Partial<User> = {}, rest: Partial<Account> = {}): Account => ({
    ...blankAccount({
      ...blankUser(IDS[name]),
      name: fullName,
      email: emailOf(name),
      phone: PHONELESS.includes(name) ? '' : phoneOf(code, name),
      birthdate: '1990-03-07',
      accept_privacy_policies: true,
      subscription_at: MEMBER_SINCE,
      ...user,
    }),
    username: usernameOf(name),
    ...rest,
  });
  const addresses = [
    savedAddress(code, 'p1', {id: 201, kind: 'home', commune: 'Centro'}),
    savedAddress(code, 'p4', {id: 202, kind: 'work', commune: 'Oriente'}),
  ];
  const accounts = [
    account(
      'ana',
      'Ana Prueba',
      {
        subscription: true,
        accept_poll: true,
        total_points: 350,
        total_exp_points: 350,
        points: [{created_at: '2024-05-20T20:15:00.000Z'}, {created_at: '2024-05-02T21:40:00.000Z'}],
        invitation_code: 'ANA42',
        address: addresses[0],
      },
      {
        addresses,
        cards: [...cardsOfAna],
        companies: companiesOfAna(code),
        usedCoupons: couponsOfAna.map((coupon, index) => ({id: 501 + index, code: coupon})),
      },
    ),
    account('bea', 'Bea Prueba', {
      subscription: true,
      total_points: 900,
      total_exp_points: 3500,
      loyalty_level: 3,
      points: [{created_at: '2024-05-28T19:00:00.000Z'}],
      invitation_code: 'BEA77',
      used_code: 1,
    }),
    account('sinfono', 'Simón Sinfono'),
    account('nuevo', 'Nuria Nueva'),
    account('antiguo', 'Antonio Antiguo', {}, {username: undefined, legacyStatus: 'FORCE_CHANGE_PASSWORD'}),
    account('social', 'Sofía Social', {accept_privacy_policies: false}),
    account('clave', 'Clara Clave'),
  ];
  return Object.fromEntries(accounts.map(entry => [entry.user.id, entry]));
};
