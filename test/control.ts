import type {CountryCode} from '../sandbox/countries';
import type {ForcedResponse, Mail, ReceivedCall} from '../sandbox/country';

type Json = Record<string, unknown>;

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
      latency_ms?: number;
      menu_factor?: number;
    }) => call('PATCH', '/options', options),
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
