/*
 * Checks how amounts and strings are formatted. The separators and the number of decimals are
 * constants set when the format module loads, so the money tests load it anew through formatsOf
 * for a given country. The helpers imported directly don't depend on those constants.
 */
import type {CountryCode} from '@/config/country';

import {inCountry} from '../../test/inCountry';

import {clearDiacritics, formatPercentage, onlyNumbers, removeAllWhiteSpace, snakeToCapitalizedWords} from './format';

/** The formats as a country's build has them. */
const formatsOf = (country: CountryCode) =>
  inCountry(country, (): typeof import('./format') => {
    // Calling require inside the callback delays loading until inCountry runs it; an import would
    // load first.
    require('@/config/i18n');
    return require('./format');
  });

// Without decimals 1234.5 rounds up to 1.235. The tight form loses just the first space, so
// Portugal keeps the one between thousands.
it.each([
  ['cl', '$ 1.235', '$1.235', '$ 0', '$ 1.000.000'],
  ['cr', '₡ 1.235', '₡1.235', '₡ 0', '₡ 1.000.000'],
  ['pa', '$ 1.234,50', '$1.234,50', '$ 0,00', '$ 1.000.000,00'],
  ['gt', 'Q 1.234,50', 'Q1.234,50', 'Q 0,00', 'Q 1.000.000,00'],
  ['es', ' 1.234,50€', '1.234,50€', ' 0,00€', ' 1.000.000,00€'],
  ['pt', ' 1 234,50€', '1 234,50€', ' 0,00€', ' 1 000 000,00€'],
] as const)('formats money for %s', (country, money, tight, nothing, million) => {
  const {formatMoney, formatMoneyNoSpace} = formatsOf(country);

  expect(formatMoney(1234.5)).toBe(money);
  expect(formatMoneyNoSpace('1234.5')).toBe(tight);
  expect([formatMoney(0), formatMoney('none'), formatMoney(undefined)]).toEqual([nothing, nothing, nothing]);
  expect(formatMoney(1000000)).toBe(million);
});

// 1.005 * 100 falls just below 100.5 in floating point, hence the shift through the string
// "1.005e2". An amount that rounds to zero loses its minus.
it.each([
  [1.005, '$ 1,01'],
  [99.9, '$ 99,90'],
  [0.999, '$ 1,00'],
  [1e-7, '$ 0,00'],
  [-0.001, '$ 0,00'],
  [-1234.5, '$ -1.234,50'],
])('rounds %p to %s', (amount, money) => {
  expect(formatsOf('pa').formatMoney(amount)).toBe(money);
});

// Spain's format starts with a space, which would double the one after the sign if it weren't
// trimmed.
it('leaves one space between a sign and the amount', () => {
  const {formatDelta, formatDiscount} = formatsOf('es');
  expect([formatDelta(1.5), formatDiscount(1.5)]).toEqual(['+ 1,50€', '- 1,50€']);
});

it('formats points without separators', () => {
  expect(formatsOf('cl').formatFornoPoints(1500)).toBe('★ 1500 Forno Puntos');
});

it('cleans up strings', () => {
  expect([formatPercentage(12.7), formatPercentage('12.7'), formatPercentage('x')]).toEqual(['12%', '12%', '0%']);
  expect(clearDiacritics('Çingüeño ágil')).toBe('Cingueno agil');
  expect(removeAllWhiteSpace('a b\t c')).toBe('ab\tc');
  expect(onlyNumbers('+56 9-1')).toBe('5691');
  expect(snakeToCapitalizedWords('order_status')).toBe('Order Status');
});
