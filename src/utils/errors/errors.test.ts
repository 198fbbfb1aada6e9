/*
 * Runs tables of failures through getResponseError, which finds the error in a response, and
 * getErrorMessage, which words it for the customer. The two are tested apart, as the message cases
 * build their errors by hand. The last two tests go over the whole code table, so a newly added
 * code is covered without a case of its own.
 */
import '@/config/i18n';
import home from '@/config/texts/home';

import {API_ERROR_CODES, getErrorMessage, getResponseError} from '.';

/**
 * The message takes its text from the code and its filler from the description, so a test error
 * needs both: 'e1026' gives code 1026 and the table's value for that key.
 */
const error = (code: keyof typeof API_ERROR_CODES, details: object = {}) => ({
  code: Number(String(code).slice(1)),
  description: String(API_ERROR_CODES[code]),
  ...details,
});

// A code of 0 is falsy and counts as none, so the second case falls back to the code of
// CLIENT_ERROR, 9001. A problem outside the table leaves the code undefined.
it.each([
  [{problem: 'NETWORK_ERROR', data: null}, {code: 9005}],
  [{problem: 'CLIENT_ERROR', data: {code: 0}}, {code: 9001}],
  [{problem: 'CLIENT_ERROR', data: {code: 1024}}, {code: 1024}],
  [{problem: 'CLIENT_ERROR', data: {errors: {code: 1040}}}, {code: 1040}],
  [{problem: 'SERVER_ERROR', data: '<html>'}, {code: 9002}],
  [{problem: 'UNKNOWN_ERROR'}, {code: undefined}],
])('finds the error of %j', (response, expected) => {
  expect(getResponseError(response)).toEqual(expected);
});

/**
 * The combo has no menuableId of its own: id 4 sits in its groupProducts, yet the message has to
 * name the combo.
 */
const cartItems = [
  {menuableId: 1, name: 'Napolitana'},
  {menuableId: 2, name: 'Cola'},
  {menuableId: 3, name: 'Brownie'},
  {name: 'Combo Duo', groupProducts: [{menuableId: 4}]},
];
/**
 * The text ends here when no item matches, because getErrorMessage cuts a trailing ": ".
 */
const unavailable = 'Algunos elementos presentes en la orden no están disponibles';

// An amount of 0 stays a bare 0 and a missing one becomes "…", as neither goes through
// formatMoney. Items are named in cart order, so the ids 3 and 1 give "Napolitana, Brownie".
it.each([
  [{code: 9005}, 'Verifique su conexión a internet'],
  [error('e1026', {metadata: {value: 5000}}), 'El monto mínimo permitido para este método de despacho es de $ 5.000.'],
  [error('e1026', {metadata: {value: 0}}), 'El monto mínimo permitido para este método de despacho es de 0.'],
  [error('e1026'), 'El monto mínimo permitido para este método de despacho es de ….'],
  [error('e1011', {message: {items: [{menuable_id: 3}, {menuable_id: 1}]}}), `${unavailable}: Napolitana, Brownie`],
  [error('e1011', {message: {items: [{menuable_id: 4}]}}), `${unavailable}: Combo Duo`],
  [error('e1011', {message: 'Unavailable'}), unavailable],
  [error('e1011', {message: {}}), unavailable],
  [
    error('e1048', {metadata: {category: ['pizza'], variant: 'extra_large'}}),
    'Este código solo aplica para Pizzas tamaño Extra grande',
  ],
  [
    error('e1048', {metadata: {category: ['pizza', 'drink'], variant: 'family'}}),
    'Este código solo aplica para las categorías: Pizzas, Bebidas',
  ],
  [error('e1049', {metadata: {expiry_date: '2024-05-17T23:30:00Z'}}), 'Este código expiró el 17/05/2024'],
  [error('e1049', {metadata: {expiryDate: '2024-05-17T23:30:00Z'}}), 'Este código expiró el 17/05/2024'],
  [error('e1076', {metadata: {startTime: '2000-01-01T09:05:00Z'}}), 'Este código estará disponible desde las 09:05'],
  [error('e1083', {metadata: {value: 1}}), 'Cupon de invitado disponible para compras sobre $ 8.000'],
  [
    error('e1146', {metadata: {availability_days: ['monday', 'sunday']}}),
    'Este código solo esta habilitado para los días Lunes, Domingo',
  ],
  [
    error('e1151', {metadata: {error: 'Napolitana-thin-family'}}),
    'Este código no es válido para la pizza "Napolitana", masa delgada y tamaño familiar',
  ],
  [
    error('e1151', {metadata: {error: 'Napolitana-unheard'}}),
    'Este código no es válido para la pizza "Napolitana", masa  y tamaño ',
  ],
  [error('e1157'), 'El código no es válido para la tienda Centro'],
  [error('e1062'), 'La hora elegida está demasiado cerca. Elige otra.'],
])('has a message for %j', (record, text) => {
  expect(getErrorMessage(record, cartItems, {name: 'Centro'})).toBe(text);
});

// A missing code looks up "Eundefined", finds no text and ends at E9999.
it.each([1002, 1031, 1033, 1039, 1041, 1042, 1043, 1081, 1082, 4711, 'NetworkError', undefined])(
  'shows the generic message for code %s',
  code => {
    expect(getErrorMessage({code})).toBe('Por favor intenta más tarde');
  },
);

it('shows no customer the name of a code', () => {
  const texts = Object.values(home).flatMap(country => Object.values(country));
  // Comparing with an empty list makes a failure print the offending texts. Only a text that
  // equals a table value as a whole is caught.
  expect(texts.filter(text => Object.values<unknown>(API_ERROR_CODES).includes(text))).toEqual([]);
});

it('never throws on an incomplete error', () => {
  for (const [code, description] of Object.entries(API_ERROR_CODES)) {
    for (const metadata of [undefined, {}]) {
      const text = getErrorMessage({code: code.slice(1), description: String(description), metadata});
      expect(text).not.toMatch(/undefined|null|NaN|Invalid|missing/);
    }
  }
});
