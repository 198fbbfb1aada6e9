import type {Page} from 'playwright-core';

import {until} from '../test/until';

import {attachCamera} from './camera';
import {button, cartReview, field} from './elements';
import {openReviewWithWater} from './shop';

const TITLE = '¿Tienes un código promocional?';
const ADDED = '¡Cupón añadido correctamente!';

const entry = (page: Page) => page.getByRole('dialog', {name: TITLE});
const couponField = (page: Page) => field(page, 'Ingresa tu código');

const openCodeEntry = async () => {
  const opened = await openReviewWithWater();
  await button(opened.page, TITLE).click();
  return opened;
};

it('explains a refused code, applies a coupon, then a gift card that is unticked and ticked again', async () => {
  const {page} = await openCodeEntry();
  await couponField(page).fill('GF0');
  await couponField(page).press('Enter');
  await entry(page).getByText('La Gift Card ingresada no contiene fondos.').waitFor();
  expect(await page.getByText(ADDED).count()).toBe(0);

  await couponField(page).fill('pizza10');
  await button(page, 'Aplicar').click();
  await page.getByText(ADDED).waitFor();
  expect(await couponField(page).inputValue()).toBe('PIZZA10');
  expect(await couponField(page).isEditable()).toBe(false);

  await entry(page).getByRole('button', {name: 'Borrar'}).click();
  await couponField(page).fill('GF20');
  await button(page, 'Aplicar').click();
  await page.getByText('Tu próximo saldo será de: $18.000').waitFor();

  await page.getByRole('checkbox', {checked: true}).click();
  await page.getByText(ADDED).waitFor();
  await page.getByText('Saldo disponible: $20.000').waitFor();
  await page.getByRole('checkbox', {checked: false}).click();
  await page.getByText(ADDED).waitFor();

  await entry(page).getByRole('button', {name: 'Volver'}).click();
  await cartReview(page).getByText(/GF20/).waitFor();
});

it('scans a coupon, returns to the cards that were open, and leaves the camera off', async () => {
  const {page} = await openCodeEntry();
  const camera = await attachCamera(page);

  await button(page, 'Escanea QR').click();
  await until(camera.isOn);
  await page.goBack();
  await until(async () => !(await camera.isOn()));

  await button(page, 'Escanea QR').click();
  await page.getByRole('heading', {name: 'Escanear código'}).waitFor();
  await camera.showCoupon();
  await page.getByText(ADDED).waitFor();
  expect([await couponField(page).inputValue(), await camera.isOn()]).toEqual(['PIZZA10', false]);

  await entry(page).getByRole('button', {name: 'Volver'}).click();
  await cartReview(page).getByText('- $ 200').waitFor();
});

it('explains a camera that is refused, and one that is missing', async () => {
  const {page} = await openCodeEntry();
  const failCamera = (name: string) =>
    page.evaluate(error => {
      navigator.mediaDevices.getUserMedia = () => Promise.reject(new DOMException('No camera', error));
    }, name);

  await page.context().grantPermissions([]);
  await failCamera('NotAllowedError');
  await button(page, 'Escanea QR').click();
  await page.getByRole('alertdialog', {name: 'Permisos de cámara'}).getByRole('button').click();

  await page.context().grantPermissions(['camera']);
  await failCamera('NotFoundError');
  await button(page, 'Escanea QR').click();
  await page.getByText('Es imposible acceder a tu cámara.').waitFor();
});
