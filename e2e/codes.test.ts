import {openApp} from './app';
import {button, codeField, field} from './elements';

const EMAIL = 'bea@sandbox.test';

/** A code other than the one that was sent. */
const wrongCode = (code: string) => code.slice(0, 5) + ((Number(code[5]) + 1) % 10);

const openLogin = async (isPasswordless: boolean) => {
  const opened = await openApp({width: 320, given: control => control.remote({show_passwordless: isPasswordless})});
  await opened.page.getByRole('tab', {name: 'Ingresar'}).click();
  return opened;
};

const askForCode = async (email: string) => {
  const {page, control} = await openLogin(true);
  await button(page, 'Continuar con email').click();
  await field(page, 'Email').fill(email);
  await button(page, 'Continuar').dblclick();
  await page.getByText(email).waitFor();
  return {page, control};
};

it('signs in with the code from the e-mail, after a wrong one', async () => {
  const {page, control} = await askForCode(EMAIL);
  expect(await control.mail(EMAIL)).toHaveLength(1);
  const code = await control.readCode(EMAIL);

  await page.keyboard.type(wrongCode(code));
  await button(page, 'Continuar').click();
  await page.getByText('El código ingresado es incorrecto').waitFor();

  // Pasted after the wrong one, as the message shows it.
  await codeField(page).click({position: {x: 5, y: 20}});
  await page.keyboard.insertText(`${code.slice(0, 3)}-${code.slice(3)} `);
  await page.getByText('El código ingresado es incorrecto').waitFor({state: 'detached'});
  await button(page, 'Continuar').click();

  await page.getByRole('tab', {name: 'Perfil'}).waitFor();
});

it('sends another code once the tries are used up', async () => {
  const {page, control} = await askForCode(EMAIL);
  const code = await control.readCode(EMAIL);
  await page.keyboard.type(wrongCode(code));
  for (const message of [/incorrecto/, /incorrecto/, /límite de intentos/]) {
    const responded = page.waitForResponse(/identity/);
    await button(page, 'Continuar').click();
    await responded;
    await page.getByText(message).waitFor();
  }
  expect(await button(page, 'Continuar').isDisabled()).toBe(true);

  const resend = page.getByRole('button', {name: /Reenviar código/});
  expect(await resend.isDisabled()).toBe(true);
  await page.clock.install();
  await page.clock.fastForward('01:30');
  await resend.click();
  await page.getByText(/límite de intentos/).waitFor({state: 'detached'});
  expect(await codeField(page).inputValue()).toBe('');
});

it('sends the code on the next press of the return key, when the connection was lost', async () => {
  const {page, control} = await openLogin(true);
  await button(page, 'Continuar con email').click();
  await control.force({path: '/users/sign_in', drop: true});
  await field(page, 'Email').fill(`${EMAIL} `);
  await button(page, 'Continuar').click();
  await page.getByText(/Inténtalo de nuevo/).waitFor();

  await page.keyboard.press('Enter');

  await codeField(page).waitFor();
});

it('opens the form anew without the failure of the last visit', async () => {
  const {page, control} = await openLogin(true);
  await button(page, 'Continuar con email').click();
  await control.force({path: '/users/sign_in', drop: true});
  await field(page, 'Email').fill(EMAIL);
  await button(page, 'Continuar').click();
  await page.getByText(/Inténtalo de nuevo/).waitFor();

  await button(page, 'Volver').click();
  await button(page, 'Continuar con email').click();

  await field(page, 'Email').waitFor();
  await page.getByText(/Inténtalo de nuevo/).waitFor({state: 'detached'});
});

it('confirms an account on the way to a new password, without an error before or after', async () => {
  const {page, control} = await openLogin(false);
  await button(page, 'Olvidé mi contraseña').click();
  await field(page, 'Email').last().fill('nuevo@sandbox.test');
  await button(page, 'Enviar').click();
  await page.getByText(/para validar tu cuenta/).waitFor();
  await codeField(page).fill(await control.readCode('nuevo@sandbox.test'));

  await page.getByText(/los pasos a seguir/).waitFor();
  expect(await page.getByText(/registrado o verificado/).count()).toBe(0);
  await button(page, 'Enviar').click();
  await page.getByText(/la nueva contraseña/).waitFor();
});

it('lets an unknown customer try another e-mail', async () => {
  const {page, control} = await askForCode('nadie@sandbox.test');
  await codeField(page).fill(await control.readCode('nadie@sandbox.test'));
  await button(page, 'Continuar').click();

  await page.getByText('¡Ups! Algo salió mal').waitFor();
  await button(page, 'Intenta con otro correo').dblclick();

  await field(page, 'Email').waitFor();
  await button(page, 'Volver').click();
  await button(page, 'Continuar con email').waitFor();
});

it('sets a new password with the code from the e-mail', async () => {
  const {page, control} = await openLogin(false);
  await button(page, 'Olvidé mi contraseña').click();
  await field(page, 'Email').last().fill(EMAIL);
  await button(page, 'Enviar').click();
  await codeField(page).waitFor();

  const resend = button(page, 'No me llegó');
  await control.force({service: 'identity', drop: true});
  await resend.click();
  const alert = page.getByRole('alertdialog');
  await alert.getByText('Verifique su conexión a internet').waitFor();
  await alert.getByRole('button').click();
  await resend.click();
  await page.getByText(/^Código enviado/).waitFor();
  await codeField(page).focus();
  const code = await control.readCode(EMAIL);

  // A complete code moves the customer on to the password.
  await page.keyboard.type(wrongCode(code));
  await page.keyboard.type('Nueva-456');
  await page.keyboard.press('Enter');
  await page.getByText('El código introducido es inválido, intente nuevamente').waitFor();

  await codeField(page).press('Backspace');
  await page.keyboard.type(code.slice(5));
  await button(page, 'Enviar').dblclick();
  await page.getByText('Tu contraseña ha sido cambiada con éxito').waitFor();

  const calls = await control.received({method: 'POST'});
  const changes = calls.filter(({body}) => (body as {ConfirmationCode?: string} | null)?.ConfirmationCode);
  expect(changes).toHaveLength(2);
});
