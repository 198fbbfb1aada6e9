import {seedPlaces} from '../sandbox/seed/places';
import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {sandboxOf} from './app';
import {button, card, tab} from './elements';
import {swipe} from './gestures';
import {rememberMember} from './memory';
import {openShop} from './shop';

const POLL_MS = 15_000;

it('follows an order from the kitchen to the door', async () => {
  const {origin, control} = await sandboxOf('pt');
  await control.options({status_seconds: 3600});
  const {id} = await control.placeOrder({tip: 1, user_address: seedPlaces('pt')[0]!.text});
  const storage = {...lastVisit('pt'), ...(await rememberMember(origin, 'pt', 'ana'))};
  const {page} = await openShop({country: 'pt', storage});
  await page.clock.install();
  const poll = () => Promise.all([page.waitForResponse('**/orders/last'), page.clock.fastForward(POLL_MS)]);
  const progress = page.getByRole('progressbar', {name: 'Estado do pedido'});

  await card(page, 'Você gosta do app?').getByRole('button', {name: 'Fechar'}).click();
  await tab(page, 'Pedidos, 1').click();
  await page.getByText(/Chegará entre \d\d:\d\d e \d\d:\d\d/).waitFor();
  expect(await progress.getAttribute('aria-valuetext')).toBe('Recebido');
  await button(page, /Detalhe.*Ver mais/).click();

  await control.advance(id, {status: 'prepared'});
  await poll();
  await page.getByText('O teu pedido está no forno').waitFor();
  expect(await progress.getAttribute('aria-valuetext')).toBe('Forno');
  await page.getByText('Gorjeta').waitFor();

  await control.advance(id);
  await poll();
  const map = page.getByRole('region', {name: 'Mapa'});
  const locate = async (name: string) => {
    const {x, y, width, height} = (await map.getByRole('img', {name}).boundingBox())!;
    const frame = (await map.boundingBox())!;
    return {x: (x + width / 2 - frame.x) / frame.width, y: (y + height / 2 - frame.y) / frame.height};
  };
  const [store, home] = [await locate('Loja'), await locate('Morada de entrega')];
  const getWayLeft = async () => {
    const {x, y} = await locate('Estafeta');
    return Math.hypot(x - home.x, y - home.y);
  };
  expect([store, home].flatMap(({x, y}) => [x, y]).filter(share => share <= 0 || share >= 1)).toEqual([]);

  const wayLeft = await getWayLeft();
  await poll();
  await until(async () => (await getWayLeft()) < wayLeft);
  expect(await locate('Loja')).toEqual(store);

  await control.advance(id);
  await poll();
  await page.getByText('Não tens pedidos actuais').waitFor();
  await button(page, 'Ir ao menú').click();
  await tab(page, 'Inicio', true).waitFor();
});

const openAsAna = async () => {
  const {origin} = await sandboxOf('cl');
  return openShop({storage: {...lastVisit('cl'), ...(await rememberMember(origin, 'cl', 'ana'))}});
};

it("follows two orders in Chile, one on the courier's own page", async () => {
  const {control} = await sandboxOf('cl');
  await control.options({status_seconds: 3600});
  await control.remote({show_dispatch_track: true});
  const {id} = await control.placeOrder();
  await control.advance(id, {status: 'prepared'});
  await control.placeOrder({dispatch_method: 'in_store'});
  const {page} = await openAsAna();
  await page.clock.install();
  const poll = () => Promise.all([page.waitForResponse('**/orders/active'), page.clock.fastForward(POLL_MS)]);
  const heading = (name: string) => page.getByRole('heading', {name});
  const tracking = page.getByTitle('Seguimiento del pedido').contentFrame();

  await tab(page, 'Pedidos, 2').click();
  await button(page, 'Ver indicaciones').waitFor();
  expect(await heading('Tu pedido está en el horno.').count()).toBe(0);

  await page.getByRole('tab', {name: `Orden Nº ${id}`}).click();
  await until(async () => (await heading('Tu pedido está en el horno.').boundingBox())!.x < 50);
  await tracking.getByRole('link', {name: 'Detalles de la entrega'}).click();
  await tracking.getByText('Avenida Central').waitFor();

  await poll();
  await control.advance(id, {status: 'in_transit'});
  await poll();
  await heading('Tu pedido está en camino.').waitFor();
  expect(await tracking.getByText('Avenida Central').count()).toBe(1);

  await control.advance(id);
  await poll();
  await until(async () => (await heading('Tu pedido ha sido recibido.').boundingBox())!.x > 0);
});

it('refreshes the history, pages through it without losing the place, and repeats an order', async () => {
  const {page, control} = await openAsAna();
  const repeatButtons = button(page, /^Repetir pedido: /);
  const countOrders = (count: number) => until(async () => (await repeatButtons.count()) === count);
  await tab(page, 'Pedidos').click();
  await page.getByRole('tab', {name: 'Pedidos pasados'}).click();
  await countOrders(5);

  await control.force({path: '/orders', delay_ms: 500, run: true});
  const fifth = (await repeatButtons.last().elementHandle())!;
  await fifth.scrollIntoViewIfNeeded();
  await countOrders(9);
  expect(await fifth.isVisible()).toBe(true);
  await repeatButtons.last().scrollIntoViewIfNeeded();
  await page.getByText('Napolitana').waitFor();

  const {id} = await control.placeOrder({items_attributes: [{menuable_id: 2202, quantity: 7}]});
  await control.advance(id, {status: 'canceled'});
  await page.mouse.move(160, 300);
  await page.mouse.wheel(0, -5000);
  await until(async () => (await repeatButtons.first().boundingBox())!.y > 300);
  await swipe(page, {x: 160, y: 200}, {y: 250});
  await page.getByText('x7').waitFor();
  await countOrders(5);

  await repeatButtons.first().click();
  await button(page, 'Tus productos 7').waitFor();
});

it('shows a marketing banner under an order in Spain', async () => {
  const {origin, control} = await sandboxOf('es');
  await control.placeOrder();
  const storage = {...lastVisit('es'), ...(await rememberMember(origin, 'es', 'ana'))};
  const {page} = await openShop({country: 'es', storage});
  await card(page, '¿Te gusta la app?').getByRole('button', {name: 'Cerrar'}).click();
  await tab(page, 'Pedidos, 1').click();

  const banner = page.getByTitle('Publicidad').contentFrame().locator('#WLS_banner_1');
  await until(() => banner.evaluate(({style}) => style.textAlign === 'right'));
});
