import {nitRegex, rucRegex} from './patterns';

type Value = string | number | null | undefined;

/** The sum of the digits, each times its weight; the weights are counted from the rightmost digit. */
const weigh = (digits: string, weight: (place: number) => number): number =>
  [...digits].reverse().reduce((sum, digit, place) => sum + Number(digit) * weight(place), 0);

const rutRegex = /^[1-9]\d{0,2}(\.?\d{3})*-?[\dK]$/;

/** Chile: an identity number with its check character. None at all is fine, since the field is optional. */
export const validateRUT = (value: Value): boolean => {
  if (value === null || value === undefined) return true;
  const rut = String(value).toUpperCase();
  if (!rutRegex.test(rut)) return false;

  const digits = rut.slice(0, -1).replace(/[.-]/g, '');
  const check = 11 - (weigh(digits, place => (place % 6) + 2) % 11);
  return rut.at(-1) === ({10: 'K', 11: '0'}[check] ?? String(check));
};

/** Portugal: nine digits, the last one being the check. */
export const validateNIF = (value: Value): boolean => {
  const nif = String(value ?? '');
  if (!/^\d{9}$/.test(nif)) return false;

  const remainder = weigh(nif.slice(0, -1), place => place + 2) % 11;
  return Number(nif.at(-1)) === (remainder < 2 ? 0 : 11 - remainder);
};

/** Guatemala: digits and a check character, with or without the hyphen between them. */
export const validateNIT = (value: Value): boolean => {
  const typed = String(value ?? '').toUpperCase();
  const nit = typed.includes('-') ? typed : `${typed.slice(0, -1)}-${typed.slice(-1)}`;
  if (!nitRegex.test(nit)) return false;

  const [digits = '', given] = nit.split('-');
  const check = (11 - (weigh(digits, place => place + 2) % 11)) % 11;
  return given === (check === 10 ? 'K' : String(check));
};

/** Panama: has a format but no check digit. */
export const validateRUC = (value: Value): boolean => rucRegex.test(String(value ?? ''));
