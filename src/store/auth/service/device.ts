import {removeUserHeaders, setAuthHeader} from '@/platform/api';
import type {IdentityTokens} from '@/platform/identity';
import {secureStorage} from '@/platform/secureStorage';
import {storage} from '@/platform/storage';
import type {Address} from '@/utils/addresses';

import {noteSessionChange} from '../../sessionChanges';

/** Stands for the user's id in what the device keeps for each user, while there is no user. */
export const INVITED_USER_ID = -1;

const RECENT_ADDRESSES = 4;

const keys = {
  token: '@Auth:token',
  guestToken: '@Auth:guestToken',
  address: '@Auth:address',
  readTutorial: '@Auth:readTutorial',
  recentAddresses: '@Auth:recentAddresses',
  socialLogin: '@Auth:socialLogin',
  legalAge: '@Auth:legalAge',
} as const;

/** A member's session. `username` is whom it is renewed for. */
export interface SessionTokens extends IdentityTokens {
  username: string;
  /** When the tokens were received, in milliseconds by this device's clock. Earlier versions didn't store it. */
  receivedAt?: string;
}

type ByUser<Value> = Record<string, Value>;

/** A record of another shape counts as none, like one that can't be read. */
const getUsers = async (key: string): Promise<number[] | null> => {
  const users = await storage.get<unknown>(key);
  return Array.isArray(users) ? users : null;
};

const getTokens = () => secureStorage.get<Pick<SessionTokens, keyof SessionTokens>>(keys.token);
const getGuestToken = async (): Promise<string | null> => {
  const token = await secureStorage.get<string>(keys.guestToken);
  return typeof token === 'string' ? token : null;
};

const renewTokens = (tokens: SessionTokens): void => {
  setAuthHeader(tokens.idToken);
  void secureStorage.set(keys.token, {receivedAt: String(Date.now()), ...tokens});
  void secureStorage.remove(keys.guestToken);
};

const setTokens = (tokens: SessionTokens): void => {
  noteSessionChange();
  removeUserHeaders();
  renewTokens(tokens);
};

/** Also drops a member's session that failed to restore, so that the next start restores the guest. */
const setGuestToken = (token: string): void => {
  noteSessionChange();
  setAuthHeader(token);
  void secureStorage.set(keys.guestToken, token);
  void secureStorage.remove(keys.token);
};

const removeUserRecentAddresses = async (user: number): Promise<void> => {
  await storage.update<ByUser<Address[]> | null>(keys.recentAddresses, stored => {
    const {[user]: _removed, ...others} = stored ?? {};
    return stored && others;
  });
};

/** What the device remembers of its customers. Changes happen in the order in which they were started, awaited or not. */
export const deviceData = {
  setTokens,
  renewTokens,
  getTokens,
  isLogged: async (): Promise<boolean> => Boolean(await getTokens()),
  setGuestToken,
  getGuestToken,
  isCreatedGuest: async (): Promise<boolean> => Boolean(await getGuestToken()),

  /** Forgets the session. What belongs to members stays for their next one. */
  cleanLocalStorage: ({keepGuest = false} = {}): void => {
    noteSessionChange();
    void secureStorage.remove(keys.token);
    if (!keepGuest) void secureStorage.remove(keys.guestToken);
    void storage.remove(keys.readTutorial);
    void storage.remove(keys.socialLogin);
    void removeUserRecentAddresses(INVITED_USER_ID);
  },

  setActiveAddress: (address: Address): Promise<void> => storage.set(keys.address, address),
  getActiveAddress: () => storage.get<Address>(keys.address),
  removeActiveAddress: (): Promise<void> => storage.remove(keys.address),

  /** The users who have closed the tutorial of the pizza customizer. */
  setReadTutorial: (users: number[]): Promise<void> => storage.set(keys.readTutorial, users),
  getReadTutorial: () => getUsers(keys.readTutorial),
  removeInviteReadTutorial: async (user: number): Promise<void> => {
    await storage.update<number[] | null>(keys.readTutorial, users => users && users.filter(id => id !== user));
  },

  /** Returns the user's new list, the newest first. */
  updateRecentAddresses: async (address: Address, user: number): Promise<Address[]> => {
    const stored = await storage.update<ByUser<Address[]>>(keys.recentAddresses, all => {
      const others = (all?.[user] ?? []).filter(({textAddress}) => textAddress !== address.textAddress);
      return {...all, [user]: [address, ...others.slice(0, RECENT_ADDRESSES - 1)]};
    });
    return stored[user] ?? [];
  },
  getRecentAddresses: () => storage.get<ByUser<Address[]>>(keys.recentAddresses),
  removeUserRecentAddresses,

  /** The users who have signed in through a provider since the last logout. */
  setSocialLogin: (users: number[]): Promise<void> => storage.set(keys.socialLogin, users),
  getSocialLogin: () => getUsers(keys.socialLogin),

  /** The members who have confirmed being of legal age. */
  setLegalAge: (user: number): void => {
    void storage.update<ByUser<true>>(keys.legalAge, stored => ({...stored, [user]: true}));
  },
  getLegalAge: () => storage.get<ByUser<true>>(keys.legalAge),
};
