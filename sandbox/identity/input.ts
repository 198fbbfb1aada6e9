/*
 * Validates the untyped bodies of identity requests, throwing a PoolFailure that the client can
 * recognise instead of letting a bad value travel further.
 */
import {isRecord, type Loose} from '../input';

import {PoolFailure} from './failure';

export const toInput = (value: unknown): Loose => {
  if (!isRecord(value)) throw new PoolFailure('SerializationException');
  return value;
};

const missing = (key: string) => new PoolFailure('InvalidParameterException', `Missing required parameter ${key}`);

export const readText = (input: Loose, key: string): string => {
  const value = input[key];
  // An empty string counts as missing too.
  if (typeof value !== 'string' || !value) throw missing(key);
  return value;
};

export const readRecord = (input: Loose, key: string): Loose => {
  const value = input[key];
  if (!isRecord(value)) throw missing(key);
  return value;
};
