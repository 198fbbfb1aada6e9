import '@/config/i18n';

import {fieldFormatter, fitTo, INITIAL_VALUES, toCardDetails, validate} from './form';

const TOO_SHORT = (min: number) => `Debe tener al menos ${min} caracteres`;

it.each([
  ['creditCardNumber', '4111111111111111', '4111 1111 1111 1111'],
  ['creditCardNumber', '4222222222222', '4222 2222 2222 2'],
  ['creditCardNumber', '4111111111111111234', '4111 1111 1111 1111'],
  ['creditCardNumber', '41-', '41-'],
  ['creditCardExpiryDate', '1230', '12/30'],
  ['creditCardExpiryDate', '1/30', '130'],
] as const)('formats %s "%s" as "%s"', (name, typed, formatted) => {
  expect(fieldFormatter[name](typed)).toBe(formatted);
});

it.each([
  ['creditCardNumber', ' 4111 1111 1111 1111', '4111 1111 1111 1111'],
  ['creditCardNumber', '4111  1111  1111  1111', '4111 1111 1111 1111'],
  ['creditCardExpiryDate', '01 / 30', '01/30'],
  ['creditCardExpiryDate', '01/2030', '01/30'],
  ['creditCardExpiryDate', '1/2030', '130'],
  ['creditCardExpiryDate', '01/303', '01/30'],
  ['creditCardExpiryDate', '01/', '01/'],
] as const)('keeps the whole %s "%s" when it is pasted or filled in', (name, pasted, kept) => {
  expect(fitTo(name)(pasted)).toBe(kept);
});

it.each(['12/2028', '122028', '12 / 28', '12/28'])('reads the expiry "%s" key by key as December 2028', keys => {
  const fit = fitTo('creditCardExpiryDate');
  const typed = [...keys].reduce((text, key) => fit(text + key), '');
  const creditCardExpiryDate = fieldFormatter.creditCardExpiryDate(typed);
  expect(creditCardExpiryDate).toBe('12/28');
});

it.each([
  ['creditCardNumber', '', 'Campo requerido'],
  ['creditCardNumber', '41-1', 'Caracteres no válidos'],
  ['creditCardNumber', '422222222222', TOO_SHORT(16)],
  ['creditCardNumber', '378282246310005', undefined],
  ['creditCardExpiryDate', '1230', undefined],
  ['creditCardExpiryDate', '1/30', TOO_SHORT(4)],
  ['creditCardExpiryDate', '12202', 'Debe tener menos de 5 caracteres'],
])('validates %s "%s": %s', (name, typed, error) => {
  expect(validate({...INITIAL_VALUES, [name]: typed})[name]).toBe(error);
});

it.each(['1230', '12/30'])('hands over digits only, and the expiry "%s" with the year first', creditCardExpiryDate => {
  expect(toCardDetails({...INITIAL_VALUES, creditCardNumber: '4111 1111 1111 1111', creditCardExpiryDate})).toEqual({
    cardNumber: '4111111111111111',
    expiryDate: '3012',
    creditCardCode: '',
  });
});
