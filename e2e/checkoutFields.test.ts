import type {Locator} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';
import {lastVisit, storedCart} from '../test/lastVisit';
import {until} from '../test/until';

import {openApp, sandboxOf} from './app';
import {choosePaymentMethod, confirmButton, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {field} from './elements';
import {rememberGuest} from './memory';

const PIZZAS = {
  menuableId: 1101,
  menuableType: 'PizzaVariant',
  name: 'Pepperoni',
  quantity: 2,
  price: 8000,
  total: 16_000,
};

const openCheckoutWith = async (country: CountryCode, method: RegExp) => {
  const {origin} = await sandboxOf(country);
  const storage = {...lastVisit(country), ...storedCart([PIZZAS]), ...(await rememberGuest(origin, country))};
  const {page} = await openApp({country, width: 320, height: 640, storage});
  await openCheckout(page);
  await choosePaymentMethod(page, method);
  await page.getByRole('switch', {name: /Acepto|Aceito/}).check();
  return page;
};

/** Whether nothing covers or clips it. */
const isInView = (locator: Locator) =>
  locator.evaluate(element => {
    const {x, y, width, height} = element.getBoundingClientRect();
    return document.elementFromPoint(x + width / 2, y + height - 2) === element;
  });

it("keeps a dialog's focused field and its error in the room that the keyboard leaves", async () => {
  const page = await openCheckoutWith('cr', /Pago Online/);
  await confirmButton(page).click();
  const code = field(page, 'Código de seguridad');
  await code.fill('12');

  await page.setViewportSize({width: 320, height: 340});
  await until(() => isInView(code));
  await code.press('Enter');
  await until(() => isInView(page.getByText('Debe tener al menos 3 caracteres')));
});

it('sends the tax number with an order in Portugal, and announces no card for one in cash', async () => {
  const page = await openCheckoutWith('pt', /Online\*/);
  await page.getByText(/dados do cartão/).waitFor();
  await choosePaymentMethod(page, 'Dinheiro');
  await until(async () => !(await page.getByText(/dados do cartão/).count()));
  await page.getByRole('checkbox', {name: 'Adicionar fatura'}).click();
  await field(page, 'NIF').fill('123456789');

  const clock = await installClock(page);
  const ordered = page.waitForRequest(request => request.method() === 'POST' && request.url().endsWith('/orders'));
  await confirmButton(page).click();
  await clock.skipUntil(orderPlaced(page));
  const {order} = (await ordered).postDataJSON();
  expect(order.nif).toBe('123456789');
  expect(order.company_id).toBeUndefined();
});
