import {setTimeout} from 'node:timers/promises';

import {lastVisit} from '../test/lastVisit';
import {device, openApp} from '../test/phone/app';
import {getOpenScreens} from '../test/session';

it('follows the link that started the app', async () => {
  const {seeText} = await openApp({link: 'crustline://menu?storeId=987654'});

  await seeText('La tienda no existe');
});

it('opens the promotion of a link once, also for a visitor who signs in afterwards', async () => {
  const {pressWhenReady, signIn, store} = await openApp({link: 'crustline://menu?promoId=502', stored: lastVisit()});
  await pressWhenReady('Volver');
  await signIn();
  await pressWhenReady('Pizzas', 'tab');

  expect(getOpenScreens(store.getState().nav)).toEqual(['Home > Menu']);
});

it('shows the first screen only once its fonts have loaded', async () => {
  let hasFont = false;
  device.loadFont.mockImplementationOnce(async () => {
    await setTimeout(2000);
    hasFont = true;
  });

  await (await openApp()).see('button', 'Comenzar pedido');

  expect(hasFont).toBe(true);
});

it('starts without a font that never loads', async () => {
  device.loadFont.mockReturnValueOnce(new Promise(() => {}));

  await (await openApp()).see('button', 'Comenzar pedido');
});
