/** A token, or a record of them. */
export type Secret = string | Record<string, string | undefined>;

/** For what would let somebody else act as the customer. Keeps the order of changes, as the ordinary storage does. */
export interface SecureStorage {
  get: <Value extends Secret>(key: string) => Promise<Value | null>;
  set: (key: string, value: Secret) => Promise<void>;
  remove: (key: string) => Promise<void>;
}
