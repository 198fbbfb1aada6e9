import {openApp} from './app';
import {drag, swipe, untilAt} from './gestures';

// Where a card's top edge rests.
const TOP = 30;

const openCart = async () => {
  const {page} = await openApp();
  await page.getByRole('tab', {name: 'Carrito'}).click();
  const card = page.getByRole('dialog');
  await untilAt(card, 'y', TOP);
  return {page, card};
};

it('closes a card by a long swipe down from its top, and springs back after a short one', async () => {
  const {page, card} = await openCart();

  const release = await drag(page, {x: 195, y: 45}, {y: 60});
  expect((await card.boundingBox())!.y).toBeGreaterThan(TOP);
  await release();
  await untilAt(card, 'y', TOP);

  await swipe(page, {x: 195, y: 45}, {y: 200});
  await card.waitFor({state: 'detached'});
  await page.getByRole('tab', {name: 'Pedidos'}).tap();
  await page.getByRole('tab', {name: 'Pedidos', exact: true, selected: true}).waitFor();
});

it('closes a card by dragging it with a mouse', async () => {
  const {page, card} = await openCart();

  await page.mouse.move(195, 45);
  await page.mouse.down();
  await page.mouse.move(195, 500, {steps: 10});
  await page.mouse.up();

  await card.waitFor({state: 'detached'});
});

it('leaves a swipe that begins further down to the content of the card', async () => {
  const {page, card} = await openCart();

  await drag(page, {x: 195, y: 500}, {y: 200});

  expect((await card.boundingBox())!.y).toBe(TOP);
});

it('offers a retry when a screen fails to load', async () => {
  const {page} = await openApp();
  await page.getByRole('tab', {name: 'Ingresar'}).click();
  await page.getByText('Olvidé mi contraseña').waitFor();
  await page.route('**/*.js', route => route.abort());

  await page.getByText('Olvidé mi contraseña').click();
  const retry = page.getByRole('button', {name: 'Intentar nuevamente'});
  await retry.waitFor();
  await page.unroute('**/*.js');
  await retry.click();

  await page.getByRole('button', {name: 'Enviar'}).waitFor();
});
