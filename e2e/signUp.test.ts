import type {Locator, Page, Route} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';

import {openApp} from './app';
import {button, codeField, field, tab} from './elements';

const EMAIL = 'carla@example.com';
const PASSWORD = 'Nueva-456';

/** What a screen reader says of a field beyond its name. */
const describeField = (page: Page, name: string) =>
  field(page, name).evaluate(input => document.getElementById(input.getAttribute('aria-describedby')!)?.textContent);

/** Playwright's "visible" also holds for what is scrolled out of sight. */
const waitUntilInFullView = async (locator: Locator) =>
  locator.page().waitForFunction(
    element => {
      const {left, width, top, bottom} = element!.getBoundingClientRect();
      return [top + 1, bottom - 1].every(y => element!.contains(document.elementFromPoint(left + width / 2, y)));
    },
    await locator.elementHandle(),
  );

const openLogin = async (country: CountryCode = 'cl', login = 'Ingresar') => {
  const opened = await openApp({country, width: 320, height: 640});
  await opened.page.getByRole('tab', {name: login}).click();
  return opened;
};

const openSignUp = async () => {
  const opened = await openLogin();
  await button(opened.page, 'Regístrate').click();
  await field(opened.page, 'Nombre').focus();
  return opened;
};

/** Types a value into each field, with the return key between them, as on a phone. */
const fillIn = async ({keyboard}: Page, values: string[]) => {
  for (const [index, value] of values.entries()) {
    if (index) await keyboard.press('Enter');
    await keyboard.type(value);
  }
};

it('signs up a customer who types the code from the e-mail', async () => {
  const {page, control} = await openSignUp();
  await fillIn(page, ['Carla Soto ', ` ${EMAIL} `, '987654321', PASSWORD]);
  await button(page, /^Fecha de nacimiento/).click();
  await page.locator('input[type=date]').fill('1987-11-05');
  await button(page, 'Confirmar').click();
  await button(page, 'Crear Cuenta').dblclick();
  await page.getByText('Validación').waitFor();

  const calls = await control.received({path: '/users/sign_up'});
  const user = {name: 'Carla Soto', email: EMAIL, phone: '+56987654321', birthdate: '05/11/1987', password: PASSWORD};
  expect(calls.map(({body}) => body)).toEqual([{user: {...user, accepted: true}}]);

  await button(page, 'No me llegó').click();
  await page.getByText(/^Código enviado/).waitFor();
  const [mail] = await control.mail(EMAIL);
  let hold: (request: Route) => void;
  const held = new Promise<Route>(resolve => (hold = resolve));
  await page.route(/users\/me/, request => hold(request), {times: 1});
  await codeField(page).fill(mail!.code!);
  const request = await held;
  expect(await button(page, 'Enviar').isDisabled()).toBe(true);
  await request.continue();

  await page.getByRole('tab', {name: 'Perfil'}).waitFor();
});

it('says at the field that an e-mail address or a phone already has an account', async () => {
  const {page} = await openSignUp();
  await fillIn(page, ['Ana Rojas', 'ana@sandbox.test', '987654321', PASSWORD]);
  await page.keyboard.press('Enter');
  await page.getByText('Ya existe una cuenta con el email ingresado.').waitFor();
  expect(await field(page, 'Email').evaluate(input => input === document.activeElement)).toBe(true);
  expect(await field(page, 'Contraseña').inputValue()).toBe(PASSWORD);

  await page.keyboard.press('Control+A');
  await page.keyboard.type(EMAIL);
  expect(await describeField(page, 'Email')).toBe('');
  await field(page, 'Teléfono').fill('+56900000001');
  await button(page, 'Crear Cuenta').click();
  await page.getByText('Ya existe una cuenta con el número ingresado.').waitFor();
  expect(await describeField(page, 'Teléfono')).toBe('Ya existe una cuenta con el número ingresado.');
});

it("refuses a long password, and doesn't cut it", async () => {
  const {page} = await openSignUp();
  await fillIn(page, ['Carla Soto', EMAIL, '987654321', 'Mi-pizza-de-los-viernes-1']);
  await page.keyboard.press('Enter');

  await page.getByText('Debe tener máximo 15 caracteres').waitFor();
});

it('replaces a forgotten password with a new one', async () => {
  const {page, control} = await openLogin();
  await field(page, 'Email').fill('nadie@sandbox.test');
  await field(page, 'Contraseña').fill('Olvidada-1');
  await button(page, 'Olvidé mi contraseña').click();
  await button(page, 'Enviar').click();
  await page.getByText('El usuario no existe').waitFor();

  await field(page, 'Email').last().fill('bea@sandbox.test');
  await page.keyboard.press('Enter');
  await codeField(page).waitFor();
  const mails = await control.mail('bea@sandbox.test');
  expect(mails).toHaveLength(1);
  await page.keyboard.type(mails[0]!.code!);
  await page.keyboard.type(PASSWORD);
  await page.keyboard.press('Enter');

  await page.getByText('Tu contraseña ha sido cambiada con éxito').waitFor();
  await button(page, 'IR AL INGRESO').click();
  await field(page, 'Email').fill('bea@sandbox.test');
  expect(await field(page, 'Contraseña').inputValue()).toBe('');
  await field(page, 'Contraseña').fill(PASSWORD);
  await page.keyboard.press('Enter');
  await tab(page, 'Perfil').waitFor();
});

it('tells a customer in Portugal what the form still needs', async () => {
  const {page, control} = await openLogin('pt', 'Entrar');
  await button(page, 'Regista-te').click();
  await field(page, 'Nome').fill('Rui Costa');
  await field(page, 'Email').fill('rui@example');
  await field(page, 'Telefone').fill('912345678');
  await field(page, 'ContraSenha').fill('semnumeros');
  expect(await field(page, 'Telefone').inputValue()).toBe('+351912345678');

  await button(page, 'Criar conta').click();

  await page.getByText('Deve aceitar as Políticas de Privacidade para se registrar').waitFor();
  expect(await describeField(page, 'Email')).toBe('o email não é válido');
  expect(await describeField(page, 'Telefone')).toBe('');
  expect(await field(page, 'Email').evaluate(input => input === document.activeElement)).toBe(true);
  expect(await control.received({path: '/users/sign_up'})).toEqual([]);
});

it('shows the button that ends the form on a small screen, above the one to continue as a guest', async () => {
  const {page} = await openApp({width: 320, height: 640});
  await tab(page, 'Forno Puntos').click();
  await button(page, 'Registrarse').click();

  await waitUntilInFullView(button(page, 'Crear Cuenta'));
});

it('brings the link for a required password reset into view on a small screen', async () => {
  const {page} = await openLogin();
  await field(page, 'Email').focus();
  await fillIn(page, ['clave@sandbox.test', 'Prueba-123']);
  await page.keyboard.press('Enter');

  await waitUntilInFullView(page.getByText('verifica aquí tu cuenta.'));
});
