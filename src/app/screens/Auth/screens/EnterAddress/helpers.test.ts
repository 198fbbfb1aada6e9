import {inCountry} from '@test/inCountry';

it.each([
  ['cl', 'Avenida 5 de Abril', true],
  ['cl', 'Central 12-B', true],
  ['cl', 'Central 12B', true],
  ['pt', 'Rua Central Lote B12', true],
  ['es', 'Avenida Central s/n', true],
  ['es', 'Calle Mayor nº12', true],
  ['es', 'Calle Mayor 28013 Madrid', false],
  ['es', 'Calle Mayor 12 28013 Madrid', true],
  ['cl', 'Avenida Las Condes 12340', true],
  ['es', '', false],
  ['gt', 'Frente al parque', true],
])('in %s, "%s" allows home delivery: %s', (country, text, expected) => {
  const {isUserAddress} = inCountry(country, () => require('./helpers') as typeof import('./helpers'));
  expect(isUserAddress(text)).toBe(expected);
});
