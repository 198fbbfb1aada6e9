import type {FastifyPluginAsync} from 'fastify';

import type {Country, ForcedResponse} from '../country';
import {ApiError} from '../errors';
import {merge, pick, toRecord, type Loose} from '../input';
import {changeOrder} from '../orders/lifecycle';
import {placeOrder} from '../orders/placeOrder';
import {blankOrder, ordersOf} from '../orders/records';
import {nextStatus} from '../orders/status';
import {paymentsOf} from '../payments/payments';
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
      // This error tells the app that no order was made, and that it may safely post again.
      const isNeverRun = plan.path === '/orders' && plan.error === 1010;
      country.forced.push({service: 'api', times: 1, skip: 0, ...plan, run: plan.run && !isNeverRun});
      return {};
    });

    app.post('/release', async () => {
      country.release();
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

    app.get('/orders', async request => {
      const {email} = toRecord(request.query);
      const {state} = country;
      return ordersOf(state)
        .filter(order => state.progress.has(order.id))
        .filter(order => !email || state.accounts[order.user_id]?.user.email === email)
        .map(order => {
          const payments = paymentsOf(state, order);
          return {
            ...order,
            payments_started: payments.length,
            payments_taken: payments.filter(({status}) => status === 'completed').length,
          };
        });
    });

    app.post('/orders', async request => {
      const {email} = toRecord(request.body);
      const account = country.accounts().findLast(({user}) => user.email === email);
      if (!account) throw new ApiError(1002);
      return placeOrder(country, account, request.body);
    });

    app.post<{Params: {id: string}}>('/orders/:id/advance', async request => {
      const order = country.state.orders[request.params.id];
      if (!order) throw new ApiError(1002);
      const changes = pick(toRecord(request.body), ['status', 'payment_status', 'external_error']);
      changeOrder(country, order, Object.keys(changes).length ? changes : {status: nextStatus(order)});
      return order;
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
