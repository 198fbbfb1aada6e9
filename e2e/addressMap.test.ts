import type {Page} from 'playwright-core';

import type {CountryCode} from '../sandbox/countries';
import {positionAt} from '../sandbox/seed/places';
import {until} from '../test/until';

import {openApp} from './app';
import {button, field} from './elements';
import {centreOf, swipe} from './gestures';
import {signIn} from './member';

const USE_POSITION = 'Usar mi ubicación actual';
const CONFIRM = 'Establecer ubicación';

const search = (page: Page) => field(page, 'Dirección');
const pin = (page: Page) => page.getByLabel(/^Ubicación en el mapa/);
const untilShown = (page: Page, text: RegExp) => until(async () => text.test(await search(page).inputValue()));

/** Sign-up offers to go on as a guest to somebody who has just signed out. */
const openAsGuest = async (country: CountryCode, storage?: Record<string, string>) => {
  const opened = await openApp({country, storage, width: 320, height: 640});
  const {page} = opened;
  await signIn(page, 'bea');
  await page.getByRole('tab', {name: 'Perfil'}).click();
  await button(page, 'Salir de la cuenta').click();
  await field(page, 'Email').waitFor();
  await button(page, 'Regístrate').click();
  await button(page, 'Continuar como invitado').click();
  await page.getByText('¿Dónde quieres pedir hoy?').waitFor();
  return opened;
};

const openMap = async (country: CountryCode) => {
  const opened = await openAsGuest(country);
  await search(opened.page).fill('Central');
  await button(opened.page, /Central 742/).click();
  await pin(opened.page).waitFor();
  return opened;
};

it("confirms the device's position on the map, and starts an order there", async () => {
  const {page} = await openAsGuest('cl');
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(positionAt('cl', [0.005, 0.003]));

  await search(page).click();
  await button(page, USE_POSITION).click();
  await page.getByRole('img', {name: 'Ubicación en el mapa'}).waitFor();
  await page.locator('.leaflet-tile-loaded').first().waitFor();
  await untilShown(page, /^Avenida Central 742$/);
  await button(page, CONFIRM).click();

  await button(page, 'Comenzar mi pedido').waitFor();
  await untilShown(page, /^Avenida Central 742$/);
});

it('goes on with the new address when the phone still has the one of an earlier order', async () => {
  const earlier = {
    textAddress: 'Avenida Sur 200',
    region: '',
    commune: '',
    googlePlaceId: 'p3',
    ...positionAt('cl', [-0.077, 0]),
  };
  const {page} = await openAsGuest('cl', {'@Auth:address': JSON.stringify(earlier), '@Delivery:qz_store': '11'});

  await search(page).fill('Central');
  await button(page, /Central 742/).click();
  await button(page, CONFIRM).click();
  await button(page, 'Comenzar mi pedido').waitFor();

  await untilShown(page, /^Avenida Central 742$/);
  const note = page.getByRole('textbox').last();
  await note.pressSequentially('Timbre 2');
  expect(await note.inputValue()).toBe('Timbre 2');
});

it('explains a refused permission, and takes a typed address by keyboard even while geocoding is down', async () => {
  const {page, control} = await openAsGuest('cl');
  await page.context().grantPermissions([]);
  await control.force({service: 'maps', path: '/geocode/json', status: 500, times: 0});

  await search(page).click();
  await button(page, USE_POSITION).click();
  await page.getByRole('alertdialog', {name: 'Permisos de localización'}).getByRole('button').click();
  await search(page).fill('Norte');
  await button(page, /Norte 100/).waitFor();
  for (const key of ['Tab', 'Tab', 'Tab', 'Enter']) await page.keyboard.press(key);

  await pin(page).waitFor();
  await untilShown(page, /^Avenida Norte 100$/);
});

it('brings the pin back into view when the same address is picked again after panning', async () => {
  const {page} = await openMap('cl');
  const distanceFromCentre = async () => {
    const {x, width} = (await pin(page).boundingBox())!;
    return Math.abs(x + width / 2 - 160);
  };
  await until(async () => (await distanceFromCentre()) < 2);
  await swipe(page, {x: 40, y: 200}, {x: 240});
  await until(async () => (await distanceFromCentre()) > 160);

  await search(page).fill('Central');
  await button(page, /Central 742/).click();

  await until(async () => (await distanceFromCentre()) < 2);
});

describe('where the pin can be moved', () => {
  it('moves the pin to another house by finger and by keyboard', async () => {
    const {page} = await openMap('gt');

    await swipe(page, await centreOf(pin(page)), {x: -40});
    await untilShown(page, /^Calle Central 7[56]\d, /);
    const dragged = await search(page).inputValue();
    await pin(page).focus();
    for (let step = 0; step < 2; step++) await page.keyboard.press('ArrowLeft');
    await until(async () => (await search(page).inputValue()) !== dragged);
    const address = await search(page).inputValue();
    await button(page, CONFIRM).click();

    await page.getByText('Tu pedido será enviado a:').waitFor();
    await page.getByText(address, {exact: true}).waitFor();
  });

  it('keeps the flat and the note for the courier when the pin moves, but not for a place that is searched', async () => {
    const {page} = await openMap('gt');
    const [note, flat] = [field(page, 'Nota de entrega (Obligatorio)'), field(page, 'Piso / Oficina / Casa')];
    const reopenMap = () => page.getByText('¿No es la dirección correcta?').click();
    const movePinAndConfirm = async () => {
      const former = await search(page).inputValue();
      await pin(page).focus();
      await page.keyboard.press('ArrowLeft');
      await until(async () => (await search(page).inputValue()) !== former);
      const moved = await search(page).inputValue();
      await button(page, CONFIRM).click();
      await page.getByText(moved, {exact: true}).waitFor();
    };
    await button(page, CONFIRM).click();
    await note.fill('Portón verde');
    await flat.fill('Casa 12');

    await reopenMap();
    await movePinAndConfirm();
    expect([await note.inputValue(), await flat.inputValue()]).toEqual(['Portón verde', 'Casa 12']);

    await reopenMap();
    await search(page).fill('Oriente');
    await button(page, /Oriente 300/).click();
    await untilShown(page, /^Calle Oriente 300$/);
    await movePinAndConfirm();
    expect([await note.inputValue(), await flat.inputValue()]).toEqual(['', '']);
  });

  it('offers a member their other addresses, and the new one that they are replacing as it was', async () => {
    const {page} = await openApp({country: 'gt', width: 320, height: 640});
    const isWrong = page.getByText('¿No es la dirección correcta?');
    const note = page.getByRole('textbox').first();
    const confirm = async (address: string) => {
      await untilShown(page, new RegExp(`^${address}$`));
      await button(page, CONFIRM).click();
      await page.getByText(address, {exact: true}).waitFor();
    };
    // The sign-in loads the addresses, and so does the screen after it. Until then, the app can only offer the map.
    let loads = 0;
    const loaded = page.waitForEvent('requestfinished', request => /\/addresses$/.test(request.url()) && ++loads === 2);
    await signIn(page, 'ana');
    await loaded;

    await isWrong.click();
    await button(page, /Mi trabajo/).click();
    await confirm('Calle Oriente 300');
    expect(await note.inputValue()).toBe('Tocar el timbre dos veces');

    await isWrong.click();
    await search(page).fill('Norte');
    await button(page, /Norte 100/).click();
    await confirm('Calle Norte 100');
    await note.fill('Portón verde');
    await isWrong.click();
    await button(page, /Norte 100/).click();
    await confirm('Calle Norte 100');
    expect(await note.inputValue()).toBe('Portón verde');
  });

  it('puts the pin back when no address is found where it was dropped', async () => {
    const {page, control} = await openMap('gt');
    await control.force({service: 'maps', path: '/geocode/json', status: 200, body: {results: []}});
    const start = await centreOf(pin(page));

    await swipe(page, start, {x: 60});
    await page.getByRole('dialog').getByRole('button').last().click();

    await until(async () => Math.abs((await centreOf(pin(page))).x - start.x) < 2);
    await untilShown(page, /^Calle Central 742$/);
  });

  it('keeps a place that was picked while the address of a dropped pin was on its way', async () => {
    const {page, control} = await openMap('gt');
    await control.force({service: 'maps', path: '/geocode/json', delay_ms: 3000, run: true});
    const late = page.waitForResponse(/geocode/);

    await swipe(page, await centreOf(pin(page)), {x: -40});
    await search(page).fill('Norte');
    await button(page, /Norte 100/).click();
    await (await late).finished();
    await button(page, CONFIRM).click();

    await page.getByText('Calle Norte 100', {exact: true}).waitFor();
  });
});
