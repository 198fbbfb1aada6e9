import type {Page} from 'playwright-core';

import {PASSWORD} from '../sandbox/seed/accounts';

import {openApp, sandboxOf} from './app';
import {button, field} from './elements';
import {rememberGuest} from './memory';

const tab = (page: Page, name: string) => page.getByRole('tab', {name});

const signIn = async (remote: Record<string, boolean>) => {
  // Bea has seen the invitation at start-up often enough.
  const storage = {'@Share:shareWithFriends': JSON.stringify({2: 3})};
  const opened = await openApp({width: 320, height: 640, storage, given: control => control.remote(remote)});
  const {page} = opened;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await tab(page, 'Ingresar').click();
  await field(page, 'Email').fill('bea@sandbox.test');
  await field(page, 'Contraseña').fill(PASSWORD);
  await button(page, 'Ingresar').click();
  await tab(page, 'Perfil').waitFor();
  return opened;
};

it('lets a member copy and share their invitation from the profile, and log out', async () => {
  const {page} = await signIn({show_member_get_member: true});
  await tab(page, 'Perfil').click();
  await button(page, 'Tienes ★ 900 Forno Puntos').waitFor();
  expect(await button(page, 'Mis Empresas').count()).toBe(0);

  await button(page, 'Copiar BEA77').click();
  await page.getByText('Código copiado').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/10% de descuento.*\n\nBEA77\n\n/s);

  // The links lead out of the sandbox, so record them instead of opening them.
  await page.evaluate(() => {
    window.open = url => {
      document.body.dataset.opened = String(url);
      return {} as Window;
    };
  });
  await button(page, 'WhatsApp').click();
  const link = new URL((await page.locator('body[data-opened]').getAttribute('data-opened'))!);
  expect(link.host).toBe('wa.me');
  expect(link.searchParams.get('text')).toMatch(/\*BEA77\*.*\nhttps:\/\/cl\.crustline\.example\/app$/s);

  await button(page, 'Salir de la cuenta').click();
  await field(page, 'Contraseña').waitFor();
  await page.reload();
  await tab(page, 'Ingresar').waitFor();
});

it('shows the rows that the remote values allow, and opens them', async () => {
  const {page} = await signIn({show_electronicbill: true});
  await tab(page, 'Perfil').click();
  await button(page, 'Mis Empresas').waitFor();
  expect(await page.getByText('¿Te gusta la app?').count()).toBe(0);

  await button(page, 'Mis Direcciones').click();

  await page.getByRole('heading', {name: 'Mis Direcciones'}).waitFor();
});

it('shows a guest only the help rows, and starts their sign-up with the details they gave', async () => {
  const {origin} = await sandboxOf('pt');
  const {page} = await openApp({country: 'pt', storage: await rememberGuest(origin, 'pt')});
  await tab(page, 'Perfil').click();
  await page.getByRole('link', {name: 'Franquias'}).waitFor();
  expect(await page.getByText(/Minha conta|Configurar conta|Você gosta do app/).count()).toBe(0);

  await button(page, 'Regista-te para começares a juntar pontos').click();
  await button(page, 'Confirmar').click();

  expect(await field(page, 'Email').inputValue()).toBe('gus@sandbox.test');
});
