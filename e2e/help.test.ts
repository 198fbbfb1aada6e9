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
  await button(page, 'Ayuda').click();
  await button(page, 'Intentar nuevamente').click();

  await control.force({service: 'help', path: '/help_center/es/categories/*/articles.json', status: 503});
  await button(page, 'Pagos').click();
  await button(page, 'Intentar nuevamente').click();
  await button(page, '¿Cómo puedo pagar?').waitFor();
});

it("shows Spain's allergens as a table that scrolls by itself", async () => {
  const {page} = await openHelp({country: 'es'});
  await button(page, 'Ayuda').click();
  await button(page, 'Alérgenos').click();
  await button(page, 'Tabla de alérgenos').click();

  await page.getByText('Mostaza').waitFor();
  await page.getByRole('link', {name: 'nuestra web'}).waitFor();
  expect(await page.evaluate(() => document.documentElement.scrollWidth)).toBe(320);
});
