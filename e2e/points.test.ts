import type {Page} from 'playwright-core';

import {lastVisit} from '../test/lastVisit';

import type {Options} from './app';
import {button, card, cartReview, field, tab} from './elements';
import {signIn} from './member';
import {openShop} from './shop';

const SIDE = 'Canjear 100 PTS: Palitos';

const points = (page: Page, count: number) => page.getByText(`${count} Forno Puntos`, {exact: true});
const openPoints = (page: Page) => tab(page, 'Forno Puntos').click();

const openAsMember = async (name: string, options?: Options) => {
  const opened = await openShop(options);
  await signIn(opened.page, name);
  await tab(opened.page, 'Perfil').waitFor();
  return opened;
};

it('redeems points for a side, and gives them back when it leaves the cart', async () => {
  const {page, control} = await openAsMember('ana');
  await control.force({path: '/loyalties', status: 500});
  await openPoints(page);
  await button(page, 'Intentar nuevamente').click();
  await points(page, 350).waitFor();
  expect(await button(page, 'Canjear 500 PTS: Pepperoni').isDisabled()).toBe(true);

  await button(page, SIDE).dblclick({delay: 50});
  await points(page, 250).waitFor();
  expect(await button(page, 'Canjear 300 PTS: Pepperoni').isDisabled()).toBe(true);
  await button(page, SIDE).click();
  await points(page, 150).waitFor();

  await tab(page, 'Carrito').click();
  await cartReview(page).getByText('★ 200 Forno Puntos').waitFor();
  await cartReview(page).getByRole('button', {name: 'Quitar una unidad'}).click();
  await cartReview(page).getByText('★ 100 Forno Puntos').waitFor();
  await cartReview(page).getByRole('button', {name: 'Quitar una unidad'}).click();
  await cartReview(page).getByRole('button', {name: 'Borrar'}).click();
  await button(page, 'Explora el menú ahora').click();

  await openPoints(page);
  await points(page, 350).waitFor();
  await tab(page, 'Perfil').click();
  await button(page, 'Tienes ★ 350 Forno Puntos').waitFor();
});

it('invites a guest to sign in at every visit, and returns them to their points', async () => {
  const {page, control} = await openShop({given: sandbox => sandbox.remote({show_passwordless: true})});
  await openPoints(page);
  await card(page, 'Forno puntos').getByText('FORNO PUNTOS').click();
  await page.keyboard.press('Escape');
  await tab(page, 'Inicio', true).waitFor();

  await openPoints(page);
  await button(page, 'Ingresa o regístrate aquí').click();
  await button(page, 'Continuar con email').click();
  await field(page, 'Email').fill('bea@sandbox.test');
  await button(page, 'Continuar').click();
  await page.getByText('bea@sandbox.test').waitFor();
  await page.keyboard.type(await control.readCode('bea@sandbox.test'));
  await button(page, 'Continuar').click();

  await points(page, 900).waitFor();
  expect(await card(page, 'Forno puntos').count()).toBe(0);
});

it("shows a member's level, and what the levels bring", async () => {
  const {page} = await openAsMember('ana', {
    storage: {...lastVisit(), '@LoyaltySettings:loyaltyOldUsersDialogWasShown': 'true'},
    given: control => control.remote({show_loyalty: true, show_member_get_member: false}),
  });
  await openPoints(page);
  await page.getByText('Suma 650 puntos para alcanzar el nivel Plata').waitFor();

  await button(page, 'Conoce más').click();

  await card(page, 'Forno Puntos').getByRole('heading').first().waitFor();
});
