import '@/config/i18n';

import {formatIdNumber, getIdNumberError} from './identification';

it.each([
  ['identificationCard', '', ''],
  ['identificationCard', '012', '01-2'],
  ['identificationCard', '01-', '01'],
  ['identificationCard', '01-23456', '01-2345-6'],
  ['identificationCard', '1-2345-6789', '01-2345-6789'],
  ['identificationCard', '01-2345-67890', '01-2345-6789'],
  ['identificationCardJuridical', '101234567', '3-101-234567'],
  ['identificationCardForeign', '9a-1', '9a-1'],
] as const)('writes the %s "%s" as "%s"', (type, typed, formatted) => {
  expect(formatIdNumber(typed, type)).toBe(formatted);
});

it.each([
  ['identificationCard', '01-2345-6789', undefined],
  ['identificationCard', '00-1234-5678', 'Formato requerido: 0#-####-####'],
  ['identificationCardJuridical', '3-101-234567', undefined],
  ['identificationCardUnique', '123', 'Caracteres no válidos'],
  ['identificationCardUnique', '123456789012', undefined],
  ['identificationCardDiplomatic', '123456789012', 'Caracteres no válidos'],
  ['identificationCardForeign', '9123', 'Debe tener al menos 20 caracteres'],
  ['identificationCardForeign', '9'.repeat(20), undefined],
  ['identificationCardForeign', '9'.repeat(21), 'Caracteres no válidos'],
] as const)('checks the %s "%s": %s', (type, number, error) => {
  expect(getIdNumberError(number, type)).toBe(error);
});
