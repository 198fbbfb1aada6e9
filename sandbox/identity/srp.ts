import {createHash, createHmac, getDiffieHellman, randomBytes} from 'node:crypto';

// The server's half of the secure remote password protocol: it proves that the caller knows the password, which
// itself never travels.

type Data = Buffer | string;

const toNumber = (bytes: Buffer) => BigInt(`0x${bytes.toString('hex')}`);

/** Whole bytes, with a zero byte in front where the first bit is set: both sides then read a positive number. */
const toBytes = (number: bigint) => {
  const hex = number.toString(16);
  const even = hex.length % 2 ? `0${hex}` : hex;
  return Buffer.from(/^[89a-f]/.test(even) ? `00${even}` : even, 'hex');
};

const hash = (...parts: Data[]) => parts.reduce((sum, part) => sum.update(part), createHash('sha256')).digest();

const hmac = (key: Buffer, ...parts: Data[]) =>
  parts.reduce((sum, part) => sum.update(part), createHmac('sha256', key)).digest();

const PRIME = toNumber(getDiffieHellman('modp15').getPrime());
const GENERATOR = 2n;
const MULTIPLIER = toNumber(hash(toBytes(PRIME), toBytes(GENERATOR)));

const power = (base: bigint, exponent: bigint) => {
  let result = 1n;
  let square = base % PRIME;
  for (let rest = exponent; rest > 0n; rest >>= 1n) {
    if (rest & 1n) result = (result * square) % PRIME;
    square = (square * square) % PRIME;
  }
  return result;
};

export interface Claim {
  secretBlock: string;
  timestamp: string;
  signature: string;
}

export interface Handshake {
  salt: string;
  serverKey: string;
  accepts: (claim: Claim) => boolean;
}

/** Undefined if the client's public key would make the shared secret predictable without the password. */
export const startHandshake = (
  {poolName, username, password}: {poolName: string; username: string; password: string},
  clientKey: string,
): Handshake | undefined => {
  const A = /^[0-9a-f]+$/i.test(clientKey) ? BigInt(`0x${clientKey}`) : 0n;
  if (A % PRIME === 0n) return undefined;

  const salt = toNumber(randomBytes(16));
  const x = toNumber(hash(toBytes(salt), hash(`${poolName}${username}:${password}`)));
  const verifier = power(GENERATOR, x);
  const b = toNumber(randomBytes(32));
  const B = (MULTIPLIER * verifier + power(GENERATOR, b)) % PRIME;

  return {
    salt: salt.toString(16),
    serverKey: B.toString(16),
    accepts: ({secretBlock, timestamp, signature}) => {
      const u = hash(toBytes(A), toBytes(B));
      const secret = power(A * power(verifier, toNumber(u)), b);
      const seed = hmac(toBytes(toNumber(u)), toBytes(secret));
      const key = hmac(seed, 'Caldera Derived Key\u0001').subarray(0, 16);
      const expected = hmac(key, poolName, username, Buffer.from(secretBlock, 'base64'), timestamp);
      return expected.toString('base64') === signature;
    },
  };
};
