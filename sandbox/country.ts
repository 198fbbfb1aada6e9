import {randomUUID} from 'node:crypto';
import type {IncomingHttpHeaders} from 'node:http';

import {COUNTRIES, type CountryCode, type CountryValues} from './countries';
import {createPool} from './identity';
import type {Pool, PoolUser} from './identity/types';
import {Jobs} from './jobs';
import {blankAccount, blankUser, seedPoolUsers} from './seed/accounts';
import {seedOrders} from './seed/orders';
import {createState, nextId, type Account, type State} from './state';

export interface Mail {
  to: string;
  kind: 'sign_up' | 'recover' | 'challenge' | 'phone' | 'gift_card';
  code?: string;
  at: string;
}

export interface ReceivedCall {
  at: string;
  service: string;
  method: string;
  path: string;
  query: unknown;
  headers: IncomingHttpHeaders;
  body: unknown;
  /** Absent while the response is pending, 0 when the connection was closed without one. */
  status?: number;
}

export interface ForcedResponse {
  service: string;
  method?: string;
  path?: string;
  times: number;
  skip: number;
  status?: number;
  error?: number;
  body?: unknown;
  headers?: Record<string, string>;
  delay_ms?: number;
  drop?: boolean;
  run?: boolean;
}

const DEFAULT_OPTIONS = {
  token_age_s: 0,
  job_pending: 2,
  status_seconds: 30,
  charge_seconds: 0,
  /** The least time a response takes: some screens rely on a request that is still running. */
  latency_ms: 80,
  /** Multiplies the products of the menu, for benchmarks. */
  menu_factor: 1,
};

/** All state of one country. Nothing in it is shared with the other five. */
export class Country {
  readonly values: CountryValues;
  readonly pool: Pool;
  readonly jobs = new Jobs(() => this.options.job_pending);
  state!: State;
  options = DEFAULT_OPTIONS;
  remote: Record<string, unknown> = {};
  forced: ForcedResponse[] = [];
  received: ReceivedCall[] = [];
  mail: Mail[] = [];
  /** Sends the delayed responses that are still held back. */
  release = () => {};
  released!: Promise<void>;

  constructor(readonly code: CountryCode) {
    this.values = COUNTRIES[code];
    this.pool = createPool({
      country: code,
      clientId: `sandbox${code}`,
      userPoolId: `local-1_Sandbox${code}`,
      region: 'local-1',
      issuer: origin => `${origin}/${code}/identity`,
      now: Date.now,
      tokenAge: () => this.options.token_age_s,
      sendMail: mail => this.sendMail(mail),
      onSocialUser: user => this.addMember(user),
    });
    this.reset();
    this.holdResponses();
  }

  private holdResponses() {
    this.released = new Promise(resolve => {
      this.release = () => {
        resolve();
        this.holdResponses();
      };
    });
  }

  reset() {
    this.options = {...DEFAULT_OPTIONS};
    this.remote = {};
    this.forced = [];
    this.received = [];
    this.mail = [];
    this.jobs.clear();
    this.state = createState(this.code);
    // Past orders are priced from the rest of the state.
    this.state.orders = seedOrders(this);
    this.pool.reset();
    for (const user of seedPoolUsers(this.code)) {
      if (user.confirmed) this.pool.add(user);
      else this.pool.startSignUp(user);
    }
  }

  sendMail(mail: Omit<Mail, 'at'>) {
    this.mail.unshift({...mail, at: new Date().toISOString()});
  }

  accounts() {
    return Object.values(this.state.accounts);
  }

  accountOf(username: string) {
    return this.accounts().find(account => account.username === username);
  }

  addAccount(account: Account) {
    this.state.accounts[account.user.id] = account;
    return account;
  }

  /** Creates the back-end account for an existing pool user. */
  addMember({username, email, name = '', phone = ''}: PoolUser) {
    const user = {...blankUser(nextId(this.state)), email, name, phone};
    return this.addAccount({...blankAccount(user), username});
  }

  addGuest(details: Partial<Account['user']>) {
    const id = nextId(this.state);
    const user = {...blankUser(id), ...details, id, guest: true, external_id: `guest-${id}`, loyalty_level: 0 as const};
    const token = `guest-${randomUUID()}`;
    this.state.guests.set(token, id);
    return {account: this.addAccount(blankAccount(user)), token};
  }
}
