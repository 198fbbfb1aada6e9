import type {Locator, Page} from 'playwright-core';

import {openApp} from './app';
import {confirmButton, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card, field, section} from './elements';

const MOST_STOPS = 60;

/** Moves the focus there with the Tab key, as somebody without a pointer has to. */
const tabTo = async (page: Page, target: Locator) => {
  await target.waitFor();
  const passed: string[] = [];
  for (let stops = 0; stops < MOST_STOPS; stops += 1) {
    if (await target.evaluate(element => element === document.activeElement)) return;
    await page.keyboard.press('Tab');
    passed.push(await page.evaluate(() => (document.activeElement as HTMLElement).innerText.slice(0, 30)));
  }
  throw new Error(`Tab doesn't reach ${target}, only ${passed.join(' | ')}`);
};

const press = async (page: Page, target: Locator) => {
  await tabTo(page, target);
  await page.keyboard.press('Enter');
};

const type = async (page: Page, name: string | RegExp, text: string) => {
  await tabTo(page, field(page, name));
  await page.keyboard.type(text);
};

it('takes a guest from the first start to a pizza on its way by keyboard alone', async () => {
  const {page, control} = await openApp({width: 320, height: 640});

  await press(page, button(page, /Ingrese su dirección/));
  await type(page, 'Dirección', 'Central 742');
  await press(page, button(page, /Central 742,/));
  await press(page, button(page, 'Comenzar mi pedido'));

  await press(page, section(page, 'Pizzas'));
  await press(page, button(page, /^Pepperoni/));
  await press(page, card(page, 'Pepperoni').getByRole('button', {name: /^Agregar .*\d/}));
  await press(page, button(page, 'Carrito: 1'));
  await press(page, button(page, /Continuar al pago/));
  await press(page, page.getByRole('region', {name: 'Método de pago'}).getByRole('button'));
  await press(page, button(page, 'Efectivo'));
  const clock = await installClock(page);
  await press(page, confirmButton(page));

  await type(page, 'Nombre', 'Gil Prueba');
  await type(page, 'Email', 'gil@sandbox.test');
  await type(page, 'Teléfono', '912345678');
  await press(page, button(page, 'CONTINUAR'));
  await clock.skipUntil(orderPlaced(page));
  expect(await control.orders()).toHaveLength(1);
});
