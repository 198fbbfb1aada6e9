import type {CountryCode} from '../sandbox/countries';
import type {ForcedResponse, Mail, ReceivedCall} from '../sandbox/country';
import type {Item} from '../sandbox/pricing/cart';
import type {Order} from '../sandbox/records';
import {seedAccounts} from '../sandbox/seed/accounts';

type Json = Record<string, unknown>;

interface PlacedOrder extends Order {
  payments_started: number;
  /** How often the customer was charged online. */
  payments_taken: number;
}

/** Any other field of the order request may be given too. */
interface OrderDetails extends Json {
  email?: string;
  items_attributes?: Item[];
  payment_method?: 'cash' | 'card' | 'online';
  requested_time?: string;
}

/** A family Pepperoni and a cola, paid in cash and delivered to Ana's home by the central store. */
const usualOrder = (country: CountryCode) => {
  const {text_address, apartment_details, latitude, longitude} = seedAccounts(country)[1]!.addresses[0]!;
  return {
    store_id: 11,
    dispatch_method: 'qz_delivery',
    payment_method: 'cash',
    items_attributes: [{menuable_id: 1103}, {menuable_id: 2202}],
    user_address: text_address,
    apartment_details,
    delivery_latitude: latitude,
    delivery_longitude: longitude,
  };
};

/** Lets a test change and inspect the sandbox's state. */
export const controlOf = (origin: string, country: CountryCode) => {
  const call = async <Result = Json>(method: string, path: string, body?: Json): Promise<Result> => {
    const headers = {'content-type': 'application/json'};
    const response = await fetch(`${origin}/${country}/control${path}`, {method, headers, body: JSON.stringify(body)});
    if (!response.ok) throw new Error(`The sandbox refuses ${method} ${path}: ${await response.text()}`);
    return response.json() as Promise<Result>;
  };
  const search = (values: Record<string, string>) => `?${new URLSearchParams(values)}`;

  const mail = (to?: string) => call<Mail[]>('GET', `/mail${to ? search({to}) : ''}`);

  return {
    /** The next matching calls get this response. */
    force: (response: Partial<ForcedResponse>) => call('POST', '/force', response),
    /** Ends the delay of the responses that are under way. */
    release: () => call('POST', '/release'),
    /** The calls that reached the sandbox, oldest first. */
    received: (filter: {method?: string; path?: string} = {}) =>
      call<ReceivedCall[]>('GET', `/received${search(filter)}`),
    forgetReceived: () => call('DELETE', '/received'),
    /** Sets remote feature values; null removes one. */
    remote: (values: Json) => call('PATCH', '/remote', values),
    /** Changes a record, for instance ('stores', 11, {open: false}). */
    change: (collection: string, id: string | number, record: Json) =>
      call('PATCH', `/data/${collection}/${id}`, record),
    options: (options: {
      token_age_s?: number;
      job_pending?: number;
      status_seconds?: number;
      charge_seconds?: number;
      latency_ms?: number;
      menu_factor?: number;
    }) => call('PATCH', '/options', options),
    /** The orders placed since the reset, newest first, with their payments counted. Everybody's without an e-mail. */
    orders: (email?: string) => call<PlacedOrder[]>('GET', `/orders${email ? search({email}) : ''}`),
    /** Places an order without the app, by default Ana's usual one. */
    placeOrder: ({email = 'ana@sandbox.test', requested_time, ...order}: OrderDetails = {}) =>
      call<Order>('POST', '/orders', {email, requested_time, order: {...usualOrder(country), ...order}}),
    /** Moves an order to its next status, or to the given values. */
    advance: (id: number, changes: Partial<Pick<Order, 'status' | 'payment_status' | 'external_error'>> = {}) =>
      call<Order>('POST', `/orders/${id}/advance`, changes),
    /** Codes and messages sent, newest first. */
    mail,
    /** The code that was sent there last. */
    readCode: async (to: string) => (await mail(to))[0]?.code ?? '',
    /** Drops every connection to the back end, the identity service and the remote config, until the reset. */
    disconnect: () =>
      Promise.all(
        ['api', 'identity', 'remote'].map(service => call('POST', '/force', {service, drop: true, times: 0})),
      ),
    reset: () => call('POST', '/reset'),
  };
};

export type Control = ReturnType<typeof controlOf>;
