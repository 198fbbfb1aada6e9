import {openApp} from './app';
import {button, field, radio} from './elements';
import {centreOf, swipe} from './gestures';

/** A new customer, at ten on a Friday morning, with the pick-up places near an address in front of them. */
const openPlaces = async (address: string) => {
  const app = await openApp({width: 320, height: 640});
  const {page} = app;
  await button(page, /Ingrese su dirección/).click();
  await page.clock.setSystemTime(new Date(2024, 4, 17, 10));
  await field(page, 'Dirección').fill(address);
  await button(page, new RegExp(address)).click();
  await page.getByRole('tab', {name: 'Retiro en punto'}).click();
  return app;
};

it('picks up from an open store in a later window, and goes back to as soon as possible', async () => {
  const {page} = await openPlaces('Central 742');
  await radio(page, /Plaza Plaza/).click();
  await radio(page, 'Más tarde').click();
  expect(await button(page, 'Comenzar mi pedido').isDisabled()).toBe(true);

  await button(page, 'Elige una hora').click();
  await swipe(page, await centreOf(page.getByRole('listbox')), {y: -105});
  await page.getByRole('option', {name: '12:35 - 12:45', selected: true}).waitFor();
  await button(page, 'Confirmar').click();
  await button(page, 'Comenzar mi pedido').click();

  await button(page, /Recoger en Local: Hoy, 12:35 - 12:45 Plaza/).click();
  await radio(page, /Plaza Plaza/, true).waitFor();
  await radio(page, 'Cuanto antes').click();
  await button(page, 'Comenzar mi pedido').click();
  await button(page, /Recoger en Local: 15 min aprox Plaza/).waitFor();
});

it('schedules a pick-up from a closed store by keyboard', async () => {
  const {page} = await openPlaces('Norte 100');
  await radio(page, /1\. Norte/, true).waitFor();

  await button(page, 'Elige una hora').press('Enter');
  await page.getByRole('listbox').waitFor();
  for (const key of ['ArrowDown', 'Shift+Tab', 'Enter']) await page.keyboard.press(key);
  await radio(page, /Hoy, 13:25 - 13:35/, true).waitFor();
  await button(page, 'Comenzar mi pedido').press('Enter');

  await button(page, /Hoy, 13:25 - 13:35 Norte/).waitFor();
});

it.each([
  ['Parque Poniente', 'Te esperamos en la entrada principal.', 'Retiro en espacio público', 'qz_delivery'],
  ['Estacionamiento Poniente', 'Enciende las luces', 'Delivery a tu auto', 'in_store'],
])('orders to %s, and finds it chosen after a restart', async (point, instructions, method, servedAs) => {
  const {page, control} = await openPlaces('Poniente 400');
  await radio(page, point).click();
  await page.getByText(instructions).waitFor();

  await button(page, 'Comenzar mi pedido').click();

  const header = button(page, new RegExp(`${method}:.*${point}`));
  await header.waitFor();
  const menus = await control.received({path: '/prices'});
  expect(menus.at(-1)?.query).toMatchObject({dispatch_method: servedAs});

  await page.reload();
  await header.click();
  await radio(page, point, true).waitFor();
});
