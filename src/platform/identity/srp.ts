import {hkdf} from '@noble/hashes/hkdf.js';
import {hmac} from '@noble/hashes/hmac.js';
import {sha256} from '@noble/hashes/sha2.js';
import {bytesToHex, concatBytes, hexToBytes, utf8ToBytes} from '@noble/hashes/utils.js';

import {randomBytes} from '../random';

import {fromBase64, toBase64} from './encoding';
import {GENERATOR, power, PRIME} from './group';

// Secure remote password: the pool learns that the customer knows the password, and never the password.

interface PasswordQuestion {
  poolName: string;
  userId: string;
  /** Hexadecimal, as is the pool's public key. */
  salt: string;
  serverKey: string;
  /** Base64. */
  secretBlock: string;
}

const KEY_BYTES = 32;

const toNumber = (bytes: Uint8Array) => BigInt(`0x${bytesToHex(bytes)}`);

/** Pads to whole bytes, with a leading zero byte if the top bit is set, so both sides encode a positive number. */
const toBytes = (number: bigint) => {
  const hex = number.toString(16);
  const even = hex.length % 2 ? `0${hex}` : hex;
  return hexToBytes(/^[89a-f]/.test(even) ? `00${even}` : even);
};

const hash = (...parts: Uint8Array[]) => sha256(concatBytes(...parts));

const MULTIPLIER = toNumber(hash(toBytes(PRIME), toBytes(GENERATOR)));

/** "Tue Jan 6 09:05:00 UTC 2026": the only format that the pool accepts. */
const toTimestamp = (date: Date) => {
  const [weekday, day, month, year, time] = date.toUTCString().replace(',', '').split(' ');
  return `${weekday} ${month} ${Number(day)} ${time} UTC ${year}`;
};

/** Starts a proof: `publicKey` goes to the pool, and `prove` responds to its challenge. */
export const startProof = () => {
  const privateKey = toNumber(randomBytes(KEY_BYTES));
  const publicKey = power(GENERATOR, privateKey);

  const prove = (password: string, {poolName, userId, salt, serverKey, secretBlock}: PasswordQuestion) => {
    const B = BigInt(`0x${serverKey}`) % PRIME;
    const u = hash(toBytes(publicKey), toBytes(B));
    // If either is 0, the secret can be predicted without the password.
    if (B === 0n || toNumber(u) === 0n) throw new Error('The pool sent an unsafe key.');

    const x = toNumber(hash(toBytes(BigInt(`0x${salt}`)), hash(utf8ToBytes(`${poolName}${userId}:${password}`))));
    const base = (B + PRIME - ((MULTIPLIER * power(GENERATOR, x)) % PRIME)) % PRIME;
    const secret = power(base, privateKey + toNumber(u) * x);
    const key = hkdf(sha256, toBytes(secret), toBytes(toNumber(u)), utf8ToBytes('Caldera Derived Key'), 16);

    const timestamp = toTimestamp(new Date());
    const claim = concatBytes(utf8ToBytes(poolName + userId), fromBase64(secretBlock), utf8ToBytes(timestamp));
    return {timestamp, signature: toBase64(hmac(sha256, key, claim))};
  };

  return {publicKey: publicKey.toString(16), prove};
};
