/** A token, or a record of them. */
export type Secret = string | Record<string, string | undefined>;

/** For secrets that would let somebody impersonate the customer. Applies changes in order, like the ordinary storage. */
export interface SecureStorage {
  get: <Value extends Secret>(key: string) => Promise<Value | null>;
  set: (key: string, value: Secret) => Promise<void>;
  remove: (key: string) => Promise<void>;
}
