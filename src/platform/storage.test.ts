import AsyncStorage from '@react-native-async-storage/async-storage';

import {secureStorage} from './secureStorage';
import {storage} from './storage';

const mockSecrets = new Map<string, string>();

jest.mock('expo-secure-store', () => ({
  getItemAsync: async (name: string) => mockSecrets.get(name) ?? null,
  setItemAsync: async (name: string, text: string) => {
    if (!/^[\w.-]+$/.test(name) || typeof text !== 'string') throw new Error('refused');
    mockSecrets.set(name, text);
  },
  deleteItemAsync: async (name: string) => {
    mockSecrets.delete(name);
  },
}));

const TOKENS = {idToken: 'i', accessToken: 'a', refreshToken: 'r', username: 'ana'};

beforeEach(async () => {
  await AsyncStorage.clear();
  mockSecrets.clear();
});

describe('storage', () => {
  it('applies changes to a record in the order in which they were started', async () => {
    void storage.set('@Test:list', [1]);
    void storage.remove('@Test:list');
    const add = (value: number) => storage.update<number[]>('@Test:list', list => [...(list ?? []), value]);
    void add(2);
    void add(3);

    expect(await storage.get('@Test:list')).toEqual([2, 3]);
  });

  it('treats an unreadable record as missing, and can write it again', async () => {
    await AsyncStorage.setItem('@Test:broken', '{"half":');

    expect(await storage.get('@Test:broken')).toBeNull();
    expect(await storage.update('@Test:broken', stored => ({stored}))).toEqual({stored: null});
    expect(await storage.get('@Test:broken')).toEqual({stored: null});
  });

  it("keeps working when the device's storage is full", async () => {
    jest.spyOn(console, 'warn').mockImplementationOnce(() => {});
    jest.mocked(AsyncStorage.setItem).mockRejectedValueOnce(new Error('full'));

    await expect(storage.set('@Test:value', 1)).resolves.toBeUndefined();
  });
});

describe('secure storage of a phone', () => {
  it.each([
    ['a record of tokens', '@Auth:token', TOKENS],
    ['a token', '@Auth:guestToken', 'guest'],
  ])('keeps %s out of the ordinary storage', async (_, key, secret) => {
    await secureStorage.set(key, secret);

    expect(await secureStorage.get(key)).toEqual(secret);
    expect([...mockSecrets.values()]).toEqual(Object.values(typeof secret === 'string' ? [secret] : secret));
    expect(JSON.stringify(await storage.get(key))).not.toMatch(/"(i|a|r|ana|guest)"/);

    await secureStorage.remove(key);
    expect(await secureStorage.get(key)).toBeNull();
    expect(mockSecrets.size).toBe(0);
  });

  it('moves tokens that an earlier release left in the ordinary storage', async () => {
    await storage.set('@Auth:token', TOKENS);

    expect(await secureStorage.get('@Auth:token')).toEqual(TOKENS);
    expect(mockSecrets.get('Auth.token.id')).toBe('i');
    expect(await storage.get('@Auth:token')).not.toHaveProperty('idToken');
  });

  it('ignores tokens that outlived an earlier installation', async () => {
    await secureStorage.set('@Auth:token', TOKENS);
    await AsyncStorage.clear();

    expect(await secureStorage.get('@Auth:token')).toBeNull();
  });

  it('finishes a pending removal before the next sign-in', async () => {
    void secureStorage.set('@Auth:token', TOKENS);
    void secureStorage.remove('@Auth:token');
    void secureStorage.set('@Auth:token', {...TOKENS, username: 'bea'});

    expect(await secureStorage.get('@Auth:token')).toEqual({...TOKENS, username: 'bea'});
  });
});
