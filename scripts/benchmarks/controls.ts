import type {Browser, Locator, Page} from 'playwright-core';

import {openCheckout} from '../../e2e/checkout';
import {button, section} from '../../e2e/elements';
import {lastVisit, lastVisitWithPizzaAndWater, storedCart} from '../../test/lastVisit';

import {median, rest, start} from './page';

/** A control that is pressed again and again within one screen. */
interface Control {
  name: string;
  storage?: object;
  open: (page: Page) => Promise<void>;
  find: (page: Page) => Locator;
}

const REPEATED_PRESSES = 7;
const CART_LINES = 50;
const TOPPINGS = [811, 812, 821, 822];

/** Pizzas that differ in their toppings, so that no two lines merge. */
const withLongCart = () => {
  const items = Array.from({length: CART_LINES}, (_, line) => ({
    menuableId: 1101,
    menuableType: 'PizzaVariant',
    name: 'Pepperoni',
    quantity: 1,
    total: 10_000,
    ingredients: TOPPINGS.map((id, place) => ({
      id,
      name: `Topping ${place}`,
      action: 'add',
      quantity: Math.floor((line + 1) / 3 ** place) % 3,
    })).filter(({quantity}) => quantity > 0),
  }));
  return storedCart(items);
};

const CONTROLS: Control[] = [
  {
    name: 'An ingredient',
    open: async page => {
      await section(page, 'Pizzas').click();
      await button(page, /^Vegetariana/).click();
      await button(page, 'Agrega o quita ingredientes').click();
    },
    find: page => page.getByRole('checkbox', {name: /^Jamón/}),
  },
  {
    name: "A choice in a combo's step",
    open: async page => {
      await section(page, 'Promociones').click();
      await button(page, /Combo Duo/).click();
      await page.getByRole('radio', {name: /Pepperoni/}).click();
      await button(page, /Siguiente/).click();
    },
    find: page => page.getByRole('radio', {name: /Agua/}),
  },
  {
    name: `Plus in a cart of ${CART_LINES} lines`,
    storage: withLongCart(),
    open: page => button(page, `Carrito: ${CART_LINES}`).click(),
    find: page => button(page, 'Sumar una unidad').first(),
  },
  {
    name: 'A tip in the checkout',
    storage: {...lastVisitWithPizzaAndWater(), '@Payment:paymentMethod': JSON.stringify('webpay')},
    open: openCheckout,
    find: page => page.getByRole('radio', {checked: false}).first(),
  },
];

/** The time from a press until the control's new state is painted. */
const timePress = async (page: Page, control: Locator) => {
  // Scrolls to the control, and waits until it is enabled and stands still.
  await control.click({trial: true});
  await rest(page);
  const {x, y, width, height} = (await control.boundingBox())!;
  const changed = await page.evaluateHandle(() => ({paintedAt: window.whenControlChanged()}));
  await page.mouse.click(x + width / 2, y + height / 2);
  const time = await changed.evaluate(async ({paintedAt}) => (await paintedAt) - window.pressedAt);
  await rest(page);
  return time;
};

export const measureControls = async (browser: Browser, origin: string, landing: string) => {
  const results = [];
  for (const {name, storage, open, find} of CONTROLS) {
    const {page, close} = await start(browser, origin, landing, {...lastVisit(), ...storage});
    await open(page);
    const times = [];
    for (let count = 0; count <= REPEATED_PRESSES; count += 1) times.push(await timePress(page, find(page)));
    results.push({name, first: times[0]!, repeated: median(times.slice(1))});
    await close();
  }
  return results;
};
