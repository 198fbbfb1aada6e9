import {lastVisit} from '../test/lastVisit';

import {openApp, sandboxOf} from './app';
import {button, card} from './elements';
import {rememberMember} from './memory';

it('explains the loyalty programme, and lets a member share their code', async () => {
  const {origin} = await sandboxOf('cl');
  const {page} = await openApp({
    width: 320,
    height: 640,
    given: control => control.remote({show_loyalty: true, show_member_get_member: true}),
    storage: {
      ...lastVisit(),
      ...(await rememberMember(origin, 'cl')),
      // Bea has seen the invitation at start-up often enough.
      '@Share:shareWithFriends': JSON.stringify({2: 3}),
    },
  });
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await button(page, 'Quiero saber más').click();
  await card(page, 'Forno Puntos').getByText('Por cada $1.000 en compras que realices ganarás 1 Punto.').waitFor();

  await page.getByRole('tab', {name: 'Plata', selected: true}).waitFor();
  await page.getByRole('tab', {name: 'Oro'}).click();
  await page.getByText('Envío gratis los sábados y domingos.').waitFor();

  await page.getByText('Tu código ha sido utilizado 1 vez.').waitFor();
  await button(page, 'Cópialo').click();
  await page.getByText('Código copiado').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe('BEA77');
  expect(await button(page, 'Email').count()).toBe(0);

  await page.getByRole('button', {name: /^¿Qué puntos/, expanded: true}).click();
  await page.getByRole('button', {name: '¿Puedo regalar mis puntos?'}).click();
  await page.getByText('No, tus puntos son solo para ti.').waitFor();
  expect(await page.getByRole('button', {expanded: true}).count()).toBe(1);

  await button(page, 'Cerrar').click();
  await card(page, 'Forno Puntos').waitFor({state: 'detached'});
});
