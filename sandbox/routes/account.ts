import type {FastifyPluginAsync} from 'fastify';

import type {Country} from '../country';
import {requireAccount} from '../customers';
import {ApiError} from '../errors';
import {pick, readRecord, toRecord, type Loose} from '../input';
import type {Address, Company} from '../records';
import {nextId} from '../state';

const ADDRESS_TEXTS = [
  'kind',
  'text_address',
  'apartment_details',
  'dispatch_note',
  'region',
  'commune',
  'google_place_id',
] as const;

const COMPANY_KEYS = [
  'name',
  'identification_type',
  'identification_number',
  'phone',
  'fax_number',
  'trade_name',
  'email',
  'active',
  'text_address',
  'city',
  'postcode',
] as const;

const blankAddress = {
  kind: 'other',
  text_address: '',
  full_address: '',
  apartment_details: '',
  dispatch_note: '',
  region: '',
  commune: '',
  google_place_id: '',
} as const;

const blankCompany = {
  name: '',
  identification_type: '',
  identification_number: '',
  phone: '',
  fax_number: '',
  trade_name: '',
  email: '',
  active: false,
  text_address: '',
  city: '',
  postcode: null,
};

/** Coordinates arrive as numbers and are returned as strings. */
const addressChanges = (body: Loose): Partial<Address> => {
  const fullAddress = body.full_address ?? body.formatted_address;
  return {
    ...pick(body, ADDRESS_TEXTS),
    ...(body.latitude !== undefined && {latitude: String(body.latitude)}),
    ...(body.longitude !== undefined && {longitude: String(body.longitude)}),
    ...(fullAddress !== undefined && {full_address: String(fullAddress)}),
  };
};

export const toAddress = (id: number, body: Loose): Address => ({
  ...blankAddress,
  latitude: '',
  longitude: '',
  ...addressChanges(body),
  id,
});

interface WithId {
  Params: {id: string};
}

const findById = <Item extends {id: number}>(items: Item[], id: string) => {
  const item = items.find(entry => entry.id === Number(id));
  if (!item) throw new ApiError(1002);
  return item;
};

/** What members keep in their profile: addresses and the companies that invoices go to. */
export const accountRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.get('/addresses', async request => requireAccount(country, request).addresses);

    app.post('/addresses', async request => {
      const account = requireAccount(country, request);
      const address = toAddress(nextId(country.state), toRecord(request.body));
      account.addresses.push(address);
      account.user.address = address;
      return address;
    });

    app.patch<WithId>('/addresses/:id', async request => {
      const account = requireAccount(country, request);
      const address = findById(account.addresses, request.params.id);
      account.user.address = Object.assign(address, addressChanges(toRecord(request.body)));
      return address;
    });

    app.delete<WithId>('/addresses/:id', async request => {
      const account = requireAccount(country, request);
      const address = findById(account.addresses, request.params.id);
      account.addresses = account.addresses.filter(entry => entry !== address);
      if (account.user.address === address) account.user.address = account.addresses.at(-1) ?? null;
      return {};
    });

    /** Invoices go to one company at a time. */
    const keepOneActive = (companies: Company[], changed: Company) => {
      if (changed.active) for (const company of companies) company.active = company === changed;
    };

    app.get('/users/companies', async request => requireAccount(country, request).companies);

    app.post('/users/companies', async request => {
      const {companies} = requireAccount(country, request);
      const company: Company = {
        ...blankCompany,
        ...pick(readRecord(request.body, 'company'), COMPANY_KEYS),
        id: nextId(country.state),
      };
      companies.push(company);
      keepOneActive(companies, company);
      return company;
    });

    app.patch<WithId>('/users/companies/:id', async request => {
      const {companies} = requireAccount(country, request);
      const company = findById(companies, request.params.id);
      Object.assign(company, pick(readRecord(request.body, 'company'), COMPANY_KEYS));
      keepOneActive(companies, company);
      return company;
    });

    app.delete<WithId>('/users/companies/:id', async request => {
      const account = requireAccount(country, request);
      const company = findById(account.companies, request.params.id);
      account.companies = account.companies.filter(entry => entry !== company);
      return {};
    });
  };
