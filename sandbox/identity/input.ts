import {PoolFailure} from './failure';

export type Input = Record<string, unknown>;

const isRecord = (value: unknown): value is Input =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export const toInput = (value: unknown): Input => {
  if (!isRecord(value)) throw new PoolFailure('SerializationException');
  return value;
};

const missing = (key: string) => new PoolFailure('InvalidParameterException', `Missing required parameter ${key}`);

export const readText = (input: Input, key: string): string => {
  const value = input[key];
  if (typeof value !== 'string' || !value) throw missing(key);
  return value;
};

export const readRecord = (input: Input, key: string): Input => {
  const value = input[key];
  if (!isRecord(value)) throw missing(key);
  return value;
};
