import {inCountry} from '../../test/inCountry';

import {COUNTRY, type CountryCode} from './country';
import {constantCase} from './texts/strings';

interface Build {
  country: typeof import('./country');
  texts: typeof import('./texts');
  app: typeof import('./texts/app');
  home: typeof import('./texts/home');
  login: typeof import('@/app/screens/Auth/screens/Login/texts');
}

/** The modules as a country's build loads them. */
const load = (code: CountryCode) =>
  inCountry(code, (): Build => {
    require('./i18n');
    return {
      country: require('./country'),
      texts: require('./texts'),
      app: require('./texts/app'),
      home: require('./texts/home'),
      login: require('@/app/screens/Auth/screens/Login/texts'),
    };
  });

it.each([
  ['cl', ['CLP', '$', 'es'], 'Carrito', 'Extra grande', 'La tienda está cerrada.', 'Olvidé mi contraseña'],
  ['cr', ['CRC', '₡', 'es'], 'Carrito', 'XLarge', 'La tienda está cerrada.', 'Recuperar contraseña'],
  ['pa', ['PAB', '$', 'es'], 'Carrito', 'XLarge', 'La tienda está cerrada.', 'Olvidé mi contraseña'],
  ['gt', ['GTQ', 'Q', 'es'], 'Carrito', 'Extra Grande', 'La tienda está cerrada.', 'Olvidé mi contraseña'],
  ['es', ['EUR', '€', 'es'], 'Pedido', 'XXL', '¡Ups! En estos momentos', 'Olvidé mi contraseña'],
  ['pt', ['EUR', '€', 'pt'], 'Pedido', 'XXL', 'Ups! Neste momento', 'Esqueci-me da minha palavra-chave'],
] as const)('loads constants and texts of %s', (code, constants, cart, size, closed, forgot) => {
  const {country, texts, app, home, login} = load(code);

  expect([country.MONEY_CODE, country.MONEY_SYMBOL, country.COUNTRY_LANGUAGE]).toEqual(constants);
  expect([texts.t('app:Cart'), texts.t('app:extra_large'), texts.t('app:extraLarge')]).toEqual([cart, size, size]);
  expect(home.strings.E1024()).toContain(closed);
  expect(login.strings.FORGOT_PASSWORD()).toBe(forgot);
  expect(app.strings.WAIT_TIME(30)).toBe('30 min aprox');
});

it('has the same shared texts in every country', () => {
  const {app, home} = load('cl');

  for (const code of Object.values(COUNTRY)) {
    expect(Object.keys(app.default[code]).sort()).toEqual(Object.keys(app.default.cl).sort());
    expect(Object.keys(home.default[code]).sort()).toEqual(Object.keys(home.default.cl).sort());
  }
});

const inAllCountries = <Texts>(texts: Texts) => ({es: texts, pt: texts, pa: texts, gt: texts, cr: texts, cl: texts});

it('fills placeholders and shows what is missing', () => {
  const {t, replaceTranslations, buildConstants} = load('cl').texts;
  const table = {greeting: '{{0}}, {{1}} and {{0}}'} as const;
  const strings = buildConstants(inAllCountries(table), 'test', 'cl');
  replaceTranslations(table, 'test', 'cl');

  expect(strings.GREETING('$ 1', 2)).toBe('$ 1, 2 and $ 1');
  // @ts-expect-error: a call without one of its values
  expect(strings.GREETING('$&')).toMatch(/^\$&, .*1.* and \$&$/);
  expect(t('app:GiftCard')).toBe('¡Gift Card Crustline!');
  expect(t('app:giftCard')).toContain('cl.app:giftCard');
});

it("shows a table's edited texts, except those that the back end has replaced", () => {
  const {replaceTranslations, buildConstants} = load('cl').texts;
  const loadTable = (title: string, size: string) => {
    const strings = buildConstants(inAllCountries({title, size}), 'test', 'cl');
    return [strings.TITLE(), strings.SIZE()];
  };
  loadTable('Menu', 'Large');
  replaceTranslations({size: 'Huge'}, 'test', 'cl');

  expect(loadTable('Our menu', 'Big')).toEqual(['Our menu', 'Huge']);
});

it('shows the names that the back end sends for sizes and crusts', () => {
  const {app, texts} = load('cl');

  texts.replaceTranslations({family: 'Enorme', extra_large: 'Gigante', unheard: 'Nueva'}, 'app', 'cl');

  expect([app.strings.FAMILY(), app.strings.EXTRA_LARGE(), texts.t('app:unheard')]).toEqual([
    'Enorme',
    'Gigante',
    'Nueva',
  ]);
});

it.each([
  ['haveACode', 'HAVE_A_CODE'],
  ['digitalInstructionsV2', 'DIGITAL_INSTRUCTIONS_V2'],
  ['IsntCorrectAddress', 'ISNT_CORRECT_ADDRESS'],
  ['openURLNow', 'OPEN_URL_NOW'],
  ['e1001', 'E1001'],
])('names the function of the text "%s" %s', (key, name) => {
  expect(constantCase(key)).toBe(name);
});

it('has no function for a text that only another country has', () => {
  const {buildConstants} = load('cl').texts;
  const common = {message: 'a'};
  const costaRica = {...common, title: 'b'};
  const table = {es: common, pt: common, pa: common, gt: common, cr: costaRica, cl: common};

  expect(buildConstants(table, 'test', 'cl').TITLE).toBeUndefined();
  expect(buildConstants(table, 'test', 'cr').TITLE).toBeDefined();
});
