import type {FastifyPluginAsync} from 'fastify';

import type {Country, ForcedResponse} from '../country';
import {ApiError} from '../errors';
import {merge, toRecord, type Loose} from '../input';
import {blankOrder} from '../orders';
import {blankAccount, blankUser} from '../seed/accounts';
import {blankCoupon} from '../seed/codes';
import {blankIngredient} from '../seed/menu';
import {blankOffer} from '../seed/offers';
import {blankProduct} from '../seed/products';

interface Collection {
  get: (id: string) => unknown;
  set: (id: string, record: Loose) => void;
  remove: (id: string) => void;
}

const RECORDS = ['stores', 'points', 'products', 'ingredients', 'offers', 'coupons', 'gift_cards', 'orders'] as const;

const isRecordName = (name: string): name is (typeof RECORDS)[number] => (RECORDS as readonly string[]).includes(name);

/** What a new record starts from, so that a test only has to give the fields it cares about. */
const BLANKS: Partial<Record<(typeof RECORDS)[number], (id: number) => unknown>> = {
  products: blankProduct,
  ingredients: blankIngredient,
  offers: blankOffer,
  coupons: blankCoupon,
  orders: blankOrder,
};

const plainCollection = (records: Record<string, unknown>, blank?: (id: number) => unknown): Collection => ({
  get: id => records[id] ?? blank?.(Number(id)),
  set: (id, record) => (records[id] = record),
  remove: id => delete records[id],
});

/** Changes only the user record; the rest of the account stays. */
const users = (country: Country): Collection => {
  const {accounts} = country.state;
  return {
    get: id => accounts[id]?.user ?? blankUser(Number(id)),
    set: (id, record) => {
      const user = {...blankUser(Number(id)), ...record};
      const account = accounts[id];
      if (account) account.user = user;
      else country.addAccount({...blankAccount(user), username: country.pool.find(user.email)?.username});
    },
    remove: id => delete accounts[id],
  };
};

const findCollection = (country: Country, name: string, id: string): Collection => {
  const {state} = country;
  if (name === 'settings' && (id === 'core' || id === 'orders')) return plainCollection(state.settings);
  if (name === 'users') return users(country);
  if (isRecordName(name)) return plainCollection(state[name], BLANKS[name]);
  throw new ApiError(1002);
};

/** How tests set up a country and inspect the requests it received. */
export const controlRoutes =
  (country: Country): FastifyPluginAsync =>
  async app => {
    app.post('/reset', async () => {
      country.reset();
      return {};
    });

    app.post('/force', async request => {
      const plan = toRecord(request.body) as Partial<ForcedResponse>;
      country.forced.push({service: 'api', times: 1, skip: 0, ...plan});
      return {};
    });

    app.get('/received', async request => {
      const {method, path} = toRecord(request.query);
      return country.received.filter(
        call => (!method || call.method === String(method).toUpperCase()) && (!path || call.path === path),
      );
    });

    app.delete('/received', async () => {
      country.received = [];
      return {};
    });

    app.patch('/remote', async request => {
      const values = Object.entries({...country.remote, ...toRecord(request.body)});
      country.remote = Object.fromEntries(values.filter(([, value]) => value !== null));
      return country.remote;
    });

    app.patch<{Params: {name: string; id: string}}>('/data/:name/:id', async request => {
      const {name, id} = request.params;
      const collection = findCollection(country, name, id);
      const changes = toRecord(request.body);
      if (changes.gone === true) {
        collection.remove(id);
        return {};
      }
      const identity = name === 'settings' ? {} : {id: Number.isNaN(Number(id)) ? id : Number(id)};
      const record = {...merge(toRecord(collection.get(id)), changes), ...identity};
      collection.set(id, record);
      return record;
    });

    app.patch('/options', async request => {
      country.options = {...country.options, ...toRecord(request.body)};
      return country.options;
    });

    app.get('/mail', async request => {
      const {to} = toRecord(request.query);
      return country.mail.filter(mail => !to || mail.to.toLowerCase() === String(to).toLowerCase());
    });
  };
