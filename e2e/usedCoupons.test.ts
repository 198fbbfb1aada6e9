import type {CountryCode} from '../sandbox/countries';
import {lastVisit} from '../test/lastVisit';

import {openApp, sandboxOf} from './app';
import {button, tab} from './elements';
import {rememberMember} from './memory';

const path = '/users/used_coupons';

const openProfile = async (country: CountryCode, member: string) => {
  const {origin} = await sandboxOf(country);
  const opened = await openApp({
    country,
    width: 320,
    height: 640,
    given: control => control.remote({show_member_get_member: false}),
    storage: {...lastVisit(country), ...(await rememberMember(origin, country, member))},
  });
  await tab(opened.page, 'Perfil').click();
  return opened;
};

it('lists the used coupons page by page, and stays at the same place when a page fails', async () => {
  const {page, control} = await openProfile('cl', 'ana');
  const row = (code: string) => page.getByText(code, {exact: true});
  const retry = button(page, 'Intentar nuevamente');
  const firstPage = Array.from({length: 12}, (_, index) => ({id: index, code: `CUPON${index}`}));
  await control.force({path, status: 500});
  await control.force({path, body: {page: firstPage, next_page: 2}});
  await control.force({path, status: 500});

  await button(page, 'Mis Cupones').click();
  await page.getByRole('heading', {name: 'Lo sentimos, ocurrió un error'}).waitFor();
  await retry.click();

  // On a busy machine, the list renders its later rows only when it is scrolled.
  await row('CUPON9').scrollIntoViewIfNeeded();
  await row('CUPON11').scrollIntoViewIfNeeded();
  await page.getByText('Se ha producido un error en el servidor').waitFor();
  await retry.scrollIntoViewIfNeeded();
  const {y} = (await row('CUPON11').boundingBox())!;
  await retry.click();

  await row('SOLOFAMILIAR').waitFor();
  expect((await row('CUPON11').boundingBox())!.y).toBe(y);
  expect((await control.received({path})).map(({query}) => query)).toEqual(
    ['1', '1', '2', '2'].map(number => ({page: number})),
  );
});

it('tells a member who has used no coupon', async () => {
  const {page} = await openProfile('pt', 'bea');

  await button(page, 'Meus cupões').click();

  await page.getByRole('heading', {name: 'Não tens cupões usados'}).waitFor();
  expect(await button(page, 'Voltar a tentar').count()).toBe(0);
});
