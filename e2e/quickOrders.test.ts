import {lastVisit, lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {sandboxOf} from './app';
import {confirmButton, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card} from './elements';
import {type Memory, rememberMember} from './memory';
import {openShop} from './shop';

const openAsAna = async (storage: Memory) => {
  const {origin} = await sandboxOf('cl');
  const opened = await openShop({storage: {...storage, ...(await rememberMember(origin, 'cl', 'ana'))}});
  await opened.page.getByText(/^¡Hola, Ana/).waitFor();
  return {...opened, clock: await installClock(opened.page)};
};

it.each([
  ['cash', {payment_method: 'cash', payments_taken: 0}],
  ['oneclick402', {payment_method: 'oneclick', payments_taken: 1}],
])('orders the same again with three presses, paying with the remembered %s', async (method, payment) => {
  const {page, control, clock} = await openAsAna({...lastVisit(), '@Payment:paymentMethod': JSON.stringify(method)});

  await button(page, /Tu Último pedido/).click();
  await button(page, 'Repetir pedido').click();
  await confirmButton(page).click();

  await clock.skipUntil(orderPlaced(page));
  const items = [{name: 'Pepperoni'}, {name: 'Palitos'}, {name: 'Cola'}];
  expect(await control.orders()).toMatchObject([
    {...payment, items, status: 'created', user_address: expect.stringContaining('Central 742')},
  ]);
});

it('adds the last order to a full cart, and asks before the cart is replaced with it', async () => {
  const {page} = await openAsAna(lastVisitWithPizzaAndWater());
  const repeat = async (name: string) => {
    await button(page, /Tu Último pedido/).click();
    await button(page, name).click();
  };
  await repeat('Agregar al carrito');
  await button(page, 'CERRAR').click();
  await button(page, 'Carrito: 5').waitFor();

  await repeat('Repetir pedido');
  await button(page, 'Cancelar').click();
  await repeat('Repetir pedido');
  await button(page, 'Reemplazar').click();
  await button(page, 'Tus productos 3').waitFor();
});

it.each([
  ['the checkout', /Continuar al pago/, /Confirmar Pedido/],
  ['one-click buy', /Compra con 1 click/, /Confirmar pedido/],
])("charges what the button of %s shows for a stored cart, at today's prices", async (_where, open, confirm) => {
  const {page, control, clock} = await openAsAna({...lastVisitWithPizzaAndWater(), '@Payment:paymentMethod': '"cash"'});
  await button(page, 'Carrito: 2').click();
  await button(page, open).click();
  await button(page, confirm).click({trial: true});
  const shownTotal = Number((await button(page, confirm).innerText()).replace(/\D/g, ''));
  await button(page, confirm).click();

  await clock.skipUntil(orderPlaced(page));
  const [order] = await control.orders();
  expect(order!.total_price + Number(order!.tip)).toBe(shownTotal);
});

it('buys with one click: a cancelled order is never placed, and the next one is paid once', async () => {
  const {page, control, clock} = await openAsAna(lastVisitWithPizzaAndWater());
  const dialog = card(page, '¡Estás a 1 click de tu pedido!');
  const pay = dialog.getByRole('button', {name: /Confirmar pedido/});
  const cancel = button(page, 'Cancelar pedido');

  await button(page, 'Carrito: 2').click();
  await button(page, 'Sumar una unidad').last().click();
  await button(page, 'Compra con 1 click').click();
  await button(page, /VISA \*\*\* 4242/).click();
  await button(page, 'MASTERCARD *** 0003').click();

  // First while the checks take long, then during the grace period.
  await control.force({path: '/orders/active_order', delay_ms: 2000, run: true});
  await pay.click();
  await page.clock.fastForward(10_000);
  await cancel.click();
  await clock.skip(10_000);
  await pay.dblclick();
  await clock.skip(2000);
  expect(await button(page, /MASTERCARD/).isDisabled()).toBe(true);
  await cancel.click();
  await clock.skip(10_000);
  expect(await control.orders()).toEqual([]);

  await control.force({method: 'POST', path: '/orders', delay_ms: 1500, run: true});
  const shownTotal = Number((await pay.innerText()).replace(/\D/g, ''));
  await pay.click();
  // Once the order has been sent, nothing pretends to cancel it.
  await clock.skipUntil(dialog.filter({hasNot: button(page, 'Cerrar')}));
  expect(await cancel.count()).toBe(0);

  await clock.skipUntil(orderPlaced(page));
  const orders = await control.orders();
  expect(orders).toMatchObject([{status: 'created', tip: 1000, payments_started: 1, payments_taken: 1}]);
  expect(orders[0]!.total_price + 1000).toBe(shownTotal);
  expect(JSON.stringify(await control.received({method: 'POST'}))).toMatch(/card_id\W+402/);
});
