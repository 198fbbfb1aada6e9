import {setTimeout as wait} from 'node:timers/promises';

import type {Locator, Page, Route} from 'playwright-core';

import type {ForcedResponse} from '../sandbox/country';
import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {openApp, sandboxOf} from './app';
import {choosePaymentMethod, confirmButton, gatewayFrame, giveContactDetails, onGateway, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card, field, radio, section, tab} from './elements';
import {rememberMember} from './memory';

const FAULTS: [name: string, response: Partial<ForcedResponse>][] = [
  ['status 500', {status: 500}],
  ['status 401', {status: 401}],
  ['a closed connection', {drop: true}],
  ['broken JSON', {body: '{"half":'}],
  ['an empty body', {body: ''}],
  ['a web page', {body: '<html>', headers: {'content-type': 'text/html'}}],
];

/** What the customer is told, and the button that they press then. */
interface Notice {
  text: string | RegExp;
  button: string;
  /** The button only closes the notice, so the customer repeats what they did. */
  closes?: true;
}

const RETRY = 'Intentar nuevamente';
const ERROR = 'Lo sentimos, ocurrió un error';

const DIALOG: Notice = {text: /Lo sentimos, ocurrió un error|Tu sesión ha terminado/, button: 'Volver', closes: true};
const NO_MENU: Notice = {text: 'Sin conexión', button: RETRY};
const NO_STORES: Notice = {text: ERROR, button: RETRY};
const NO_PIZZA: Notice = {text: /Algo no ha salido bien/, button: RETRY};
const NO_PRICE: Notice = {text: 'No pudimos calcular el precio', button: RETRY};

const GUEST = {email: 'gil@sandbox.test', phone: '+56911111111'};

interface Step {
  act: () => Promise<unknown>;
  /** Each row fails once. The customer is told, or sees that nothing has happened, and tries again. */
  needs?: [calls: string[], notice: Notice | null][];
  /** The step succeeds although these fail. */
  triesToGet?: string[];
  outcome: Locator;
}

const getOrderSteps = (page: Page): Step[] => {
  const address = button(page, /Central 742,/);
  const start = button(page, 'Comenzar mi pedido');
  const pizza = card(page, 'Pepperoni').getByRole('button', {name: /^Agregar.*\d/});
  const review = button(page, /Continuar al pago/);
  const catalogue = ['api GET /prices', 'api GET /ingredients', 'api GET /offers/promotions'];
  const prices = 'api POST /shopping_carts/prices';
  const open = () => page.goto(new URL('/', page.url()).href);

  return [
    // The store is asked for again, and brings its menu.
    {act: open, triesToGet: ['api GET /orders_settings', 'api GET /stores/16'], outcome: section(page, 'Pizzas')},
    {
      act: open,
      needs: [
        [['api GET /prices'], NO_MENU],
        [['api GET /offers/promotions'], NO_MENU],
      ],
      triesToGet: ['api GET /ingredients', 'api GET /sizes_and_crusts', 'api GET /deal_pictures'],
      outcome: button(page, /Ingrese su dirección/),
    },
    {
      act: async () => {
        if (!(await field(page, 'Dirección').isVisible())) await button(page, /Ingrese su dirección/).click();
        await field(page, 'Dirección').fill('Central');
        await field(page, 'Dirección').fill('Central 742');
      },
      needs: [[['maps GET /place/autocomplete/json'], null]],
      outcome: address,
    },
    {
      act: () => address.click(),
      needs: [
        [['maps GET /place/details/json'], null],
        [['api GET /stores/delivery'], NO_STORES],
      ],
      triesToGet: ['api GET /pickup_places/near_me'],
      outcome: start,
    },
    {
      act: () => start.click(),
      needs: [[catalogue, DIALOG]],
      triesToGet: ['api GET /deal_pictures'],
      outcome: section(page, 'Pizzas'),
    },
    {
      act: async () => {
        await section(page, 'Pizzas').click();
        await button(page, /^Pepperoni, /).click();
      },
      needs: [
        [['api GET /pizzas/110'], NO_PIZZA],
        [[prices], NO_PRICE],
      ],
      outcome: pizza,
    },
    {act: () => pizza.click(), needs: [[[prices], DIALOG]], outcome: button(page, 'Carrito: 1')},
    {
      act: async () => {
        await section(page, 'Promociones').click();
        await button(page, /Combo Duo/).click();
      },
      needs: [[['api GET /offers/501'], NO_MENU]],
      outcome: radio(page, /Pepperoni/),
    },
    {
      act: () => radio(page, /Pepperoni/).click(),
      needs: [
        [['api GET /pizzas/110'], NO_PIZZA],
        [[prices], NO_PRICE],
      ],
      outcome: button(page, /Siguiente.*\d/),
    },
    {act: () => button(page, /Siguiente/).click(), triesToGet: [prices], outcome: radio(page, /Agua/)},
    {
      act: async () => {
        await radio(page, /Agua/).click();
        await button(page, /Finalizar/).click();
      },
      triesToGet: [prices],
      outcome: button(page, 'Añadir al carrito'),
    },
    {
      act: () => button(page, 'Añadir al carrito').click(),
      needs: [[[prices], DIALOG]],
      outcome: button(page, 'Carrito: 2'),
    },
    {
      act: () => button(page, 'Carrito: 2').click(),
      triesToGet: ['api POST /shopping_carts/suggestive_promos', 'api POST /shopping_carts/promoted_products'],
      outcome: review,
    },
    {
      act: () => review.click(),
      needs: [[['api GET /stores/11'], DIALOG]],
      triesToGet: ['api GET /orders_settings'],
      outcome: confirmButton(page),
    },
    {
      act: async () => {
        await choosePaymentMethod(page, 'Webpay');
        await confirmButton(page).click();
      },
      triesToGet: catalogue,
      outcome: field(page, 'Email'),
    },
    {
      act: async () => {
        const isUnknown = await field(page, 'Email').isVisible();
        await (isUnknown ? giveContactDetails(page, GUEST) : confirmButton(page).click());
      },
      needs: [
        [['api POST /users', 'api POST /users/subscribe_to_newsletter'], DIALOG],
        [['api POST /orders', 'api PUT /users/add_device_token'], DIALOG],
        [['api POST /orders/*/payments/webpay'], DIALOG],
      ],
      triesToGet: ['api GET /orders_job'],
      outcome: gatewayFrame(page),
    },
    {
      act: () => onGateway(page, 'pay').click(),
      triesToGet: ['api GET /orders_job'],
      outcome: orderPlaced(page),
    },
  ];
};

const getTrackingSteps = (page: Page, advance: (status: string) => Promise<unknown>): Step[] => [
  {
    act: () => orderPlaced(page).getByRole('button').click(),
    outcome: page.getByText('Tu pedido ha sido recibido.'),
  },
  {
    act: () => advance('prepared'),
    triesToGet: ['api GET /orders/active'],
    outcome: page.getByText('Tu pedido está en el horno.'),
  },
  {
    act: () => advance('fulfilled'),
    triesToGet: ['api GET /orders/active'],
    // The order whose payment failed is still listed.
    outcome: tab(page, 'Pedidos, 1'),
  },
];

/**
 * All that the menu, the choice of an address and an order may wait for: products, prices and the store. Whether an order
 * was paid, only its own record tells.
 */
const NEEDED = [
  'api GET /prices',
  'api GET /ingredients',
  'api GET /offers/*',
  'api GET /sizes_and_crusts',
  'api GET /pizzas/*',
  'api GET /stores/*',
  'api POST /shopping_carts/prices',
  'api GET /users/me',
  'api POST /users',
  'api POST /orders',
  'api GET /orders_job',
  'api POST /orders/*/payments/webpay',
  'api GET /orders/last',
];

it.each(FAULTS)('brings a guest their pizza although each call fails once with %s', async (_name, fault) => {
  const {page, control} = await openApp({path: '/icon.svg', width: 320, height: 640});
  await control.options({latency_ms: 10, status_seconds: 0});
  const clock = await installClock(page);
  const loader = page.locator('[aria-busy=true]').or(page.getByRole('progressbar', {name: 'Cargando'}));

  const fail = (call: string) => {
    const [service, method, path] = call.split(' ');
    return control.force({service, method, path, ...fault});
  };
  const hasFailed = (call: string) => {
    const [service, method, path] = call.split(' ') as [string, string, string];
    const pattern = new RegExp(`^${path.replace('*', '[^/]+')}$`);
    return until(async () =>
      (await control.received({method})).some(
        received => received.service === service && pattern.test(received.path) && received.status !== undefined,
      ),
    );
  };

  /** Tries once while these calls fail, and waits for what the customer then sees. */
  const tryWithout = async (calls: string[], attempt: Step['act'], expected: Locator | null) => {
    await control.forgetReceived();
    await Promise.all(calls.map(fail));
    try {
      await attempt();
      if (expected) await clock.skipUntil(expected);
      await Promise.all(calls.map(hasFailed));
    } catch (error) {
      throw new Error(`With ${calls.join(', ') || 'nothing'} failing: ${error}`, {cause: error});
    }
  };

  const take = async ({act, needs = [], triesToGet = [], outcome}: Step) => {
    let attempt = act;
    for (const [calls, notice] of needs) {
      await tryWithout(calls, attempt, notice && page.getByText(notice.text).filter({visible: true}).last());
      attempt = async () => {
        if (notice) await page.getByRole('button', {name: notice.button, exact: true}).last().click();
        if (!notice || notice.closes) await act();
      };
    }
    await tryWithout(triesToGet, attempt, outcome);
    await until(async () => (await loader.filter({visible: true}).count()) === 0);
  };

  const advance = async (status: string) => control.advance((await control.orders())[0]!.id, {status});
  for (const step of [...getOrderSteps(page), ...getTrackingSteps(page, advance)]) await take(step);

  expect(await control.orders()).toMatchObject([
    {items: [{name: 'Pepperoni'}], offer_items: [{name: 'Combo Duo'}], payments_taken: 1},
    {payments_taken: 0},
  ]);
  await tab(page, 'Inicio').click();
  await button(page, 'Carrito: 0').waitFor();
});

/** A member who has ordered before buys five waters, which reach the minimum. */
const getMemberSteps = (page: Page): Pick<Step, 'act' | 'outcome'>[] => {
  const drink = card(page, 'Agua').getByRole('button', {name: /^Agregar/});
  const review = button(page, /Continuar al pago/);
  const cart = button(page, 'Carrito: 5');
  return [
    {act: () => page.goto(new URL('/', page.url()).href), outcome: section(page, 'Bebidas')},
    {
      act: async () => {
        await section(page, 'Bebidas').click();
        await button(page, /^Agua/).click();
        for (let count = 1; count < 5; count += 1) await button(page, 'Sumar una unidad').click();
      },
      outcome: drink,
    },
    {act: () => drink.click(), outcome: cart},
    {act: () => cart.click(), outcome: review},
    {act: () => review.click(), outcome: confirmButton(page)},
    {
      act: async () => {
        await choosePaymentMethod(page, 'Webpay');
        await confirmButton(page).click();
      },
      outcome: gatewayFrame(page),
    },
    {act: () => onGateway(page, 'pay').click(), outcome: orderPlaced(page)},
  ];
};

const failForGood = (route: Route) => route.fulfill({status: 500, body: ''});
const respondLate = async (route: Route) => {
  await wait(120_000, undefined, {ref: false});
  // The page may have closed meanwhile.
  await route.continue().catch(() => undefined);
};

it.each([
  ['guest', 'fails for good', failForGood],
  ['guest', 'is two minutes late', respondLate],
  ['member', 'fails for good', failForGood],
  ['member', 'is two minutes late', respondLate],
])('lets a %s order and pay as usual although everything else %s', async (customer, _name, respond) => {
  const isMember = customer === 'member';
  const {origin} = await sandboxOf('cl');
  const greeted = {'@LoyaltySettings:loyaltyOldUsersDialogWasShown': 'true'};
  const storage = isMember ? {...lastVisit(), ...greeted, ...(await rememberMember(origin, 'cl', 'ana'))} : {};
  const {page, control} = await openApp({path: '/icon.svg', width: 320, height: 640, storage});
  await control.options({job_pending: 0});
  await control.remote({show_loyalty: true});
  // Held in the browser, where a late response takes up no connection.
  await page.route(/\/cl\/(api|img)\//, route => {
    const request = route.request();
    const path = new URL(request.url()).pathname.replace(/^\/cl\/(\w+)(\/v\d)?/, `$1 ${request.method()} `);
    const isNeeded = NEEDED.some(call => new RegExp(`^${call.replaceAll('*', '[^/]+')}$`).test(path));
    return isNeeded ? route.continue() : respond(route);
  });

  for (const {act, outcome} of isMember ? getMemberSteps(page) : getOrderSteps(page)) {
    await act();
    // An order is sent after its grace period.
    await outcome.waitFor({timeout: 25_000});
  }

  expect(await control.orders()).toMatchObject([{payments_taken: 1}]);
});
