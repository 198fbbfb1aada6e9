import {setTimeout} from 'node:timers/promises';

import {device, openApp} from '../test/phone/app';

it('follows the link that started the app', async () => {
  const {seeText} = await openApp({link: 'crustline://menu?storeId=987654'});

  await seeText('La tienda no existe');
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
