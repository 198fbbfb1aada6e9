import {until} from '../test/until';

import {openApp} from './app';
import {button, field} from './elements';
import {signIn} from './member';

const openHelp = async (options: Parameters<typeof openApp>[0]) => {
  const opened = await openApp({width: 320, height: 640, ...options});
  await signIn(opened.page, 'bea');
  await opened.page.getByRole('tab', {name: 'Perfil'}).click();
  await opened.control.forgetReceived();
  return opened;
};

it('answers a question within three presses, or by a search', async () => {
  const {page, control} = await openHelp({});
  await button(page, 'Ayuda').click();
  await button(page, 'Pedidos').click();
  await button(page, '¿Dónde está mi pedido?').click();
  await page.getByText(/ves cada paso de tu pizza/).waitFor();

  // Articles of other topics are found here too.
  await field(page, 'Buscar...').pressSequentially('cupón', {delay: 50});
  await button(page, /¿Dónde escribo mi cupón\?/).click();
  await page.getByText(/Cada pedido admite un solo código/).waitFor();
  expect(await control.received({path: '/help_center/articles/search.json'})).toHaveLength(1);
  expect(await page.getByRole('heading', {name: 'Pagos'}).isVisible()).toBe(true);
});

it('says when the help centre is silent, and tries again at a press', async () => {
  const {page, control} = await openHelp({
    given: control => control.force({service: 'help', path: '/help_center/es/categories.json', drop: true}),
  });
  const retry = button(page, 'Intentar nuevamente');
  await button(page, 'Ayuda').click();
  await retry.click();

  const failOnce = () =>
    control.force({service: 'help', path: '/help_center/es/categories/*/articles.json', status: 500});
  await failOnce();
  await button(page, 'Pedidos').click();
  await retry.click();
  await button(page, '¿Dónde está mi pedido?').waitFor();
  await button(page, 'Volver').click();

  // One topic's failure doesn't stop a search for the others.
  await failOnce();
  await button(page, 'Pedidos').click();
  await retry.waitFor();
  await button(page, 'Volver').click();
  await field(page, 'Buscar...').fill('cupón');
  await button(page, /¿Dónde escribo mi cupón\?/).click();
  await page.getByText(/Cada pedido admite un solo código/).waitFor();
});

it.each(['cl', 'es'] as const)('shows the allergens as a table that scrolls by itself: %s', async country => {
  const {page} = await openHelp({country});
  await button(page, 'Ayuda').click();
  await button(page, 'Alérgenos').click();
  await button(page, 'Tabla de alérgenos').click();
  await page.getByRole('button', {name: 'Tabla de alérgenos', expanded: true}).waitFor();

  const last = page
    .getByRole('row', {name: /^Pepperoni/})
    .getByRole('cell')
    .last();
  const heading = page.getByRole('cell', {name: 'Mostaza'});
  expect((await last.boundingBox())!.x).toBe((await heading.boundingBox())!.x);
  await page.getByRole('link', {name: 'nuestra web'}).waitFor();
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(320);
});

it('shows an article that consists of an image, and opens it by itself', async () => {
  const {page, control, origin} = await openHelp({});
  const image = `${origin}/cl/img/photo/pizza-ham--olive_drink.svg`;
  await control.force({
    service: 'help',
    path: '/help_center/es/categories/*/articles.json',
    body: {articles: [{id: 1, title: 'Alérgenos', body: `<p><img alt="Tabla" src="${image}"></p>`}]},
  });
  await button(page, 'Ayuda').click();
  await button(page, 'Pedidos').click();
  await button(page, 'Alérgenos').click();

  const link = page.getByRole('link', {name: 'Tabla'});
  await until(async () => (await link.boundingBox())!.height > 60);
  const opened = page.waitForEvent('popup');
  await link.click();
  expect((await opened).url()).toBe(image);
});
