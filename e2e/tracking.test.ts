import {lastVisit} from '../test/lastVisit';
import {until} from '../test/until';

import {sandboxOf} from './app';
import {button, card, tab} from './elements';
import {rememberMember} from './memory';
import {openShop} from './shop';

const POLL_MS = 15_000;

it('follows an order from the kitchen to the door', async () => {
  const {origin, control} = await sandboxOf('pt');
  await control.options({status_seconds: 3600});
  const {id} = await control.placeOrder({tip: 1});
  const storage = {...lastVisit('pt'), ...(await rememberMember(origin, 'pt', 'ana'))};
  const {page} = await openShop({country: 'pt', storage});
  await page.clock.install();
  const poll = () => Promise.all([page.waitForResponse('**/orders/last'), page.clock.fastForward(POLL_MS)]);
  const progress = page.getByRole('progressbar', {name: 'Estado do pedido'});

  await card(page, 'Você gosta do app?').getByRole('button', {name: 'Fechar'}).click();
  await tab(page, 'Pedidos, 1').click();
  await page.getByText(/Chegará entre \d\d:\d\d e \d\d:\d\d/).waitFor();
  expect(await progress.getAttribute('aria-valuetext')).toBe('Recebido');
  await button(page, 'Detalhe: Ver mais').click();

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
