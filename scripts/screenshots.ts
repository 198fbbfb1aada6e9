// Takes the README's screenshots of the app on a phone.
import {mkdirSync} from 'node:fs';

import type {Page} from 'playwright-core';

import {choosePaymentMethod, openCheckout} from '../e2e/checkout';
import {launchBrowser, openDevice, startCountry} from '../e2e/device';
import {button, card, section, tab} from '../e2e/elements';
import {rememberMember} from '../e2e/memory';
import {lastVisit} from '../test/lastVisit';

import {buildForBrowser} from './build';
import {provideChromium} from './chromium';

const FOLDER = 'docs/screenshots';
const COUNTRY = 'cl';

/** Ends with the image on a screen that has stopped moving. */
const save = async (page: Page, name: string) => {
  await page.waitForLoadState('networkidle', {timeout: 5000}).catch(() => {});
  await page.waitForTimeout(2500);
  await page.screenshot({path: `${FOLDER}/${name}.jpg`, type: 'jpeg', quality: 80});
};

const main = async () => {
  const {ok, output} = await buildForBrowser(COUNTRY);
  if (!ok) throw new Error(output);
  process.env.CHROMIUM = await provideChromium();
  mkdirSync(FOLDER, {recursive: true});

  const [browser, sandbox] = await Promise.all([launchBrowser(), startCountry(COUNTRY)]);
  try {
    const {control, origin} = sandbox;
    // The member has seen the invitation often enough.
    const storage = {
      ...lastVisit(COUNTRY),
      ...(await rememberMember(origin, COUNTRY, 'ana')),
      '@Share:shareWithFriends': JSON.stringify({1: 3}),
    };
    const {page} = await openDevice(browser, origin, {storage, scale: 1.5});
    // It goes by itself.
    const tip = page.getByText('Tienes una tienda cercana');
    await tip.waitFor();
    await tip.waitFor({state: 'detached'});
    await save(page, 'menu');

    await section(page, 'Pizzas').click();
    await button(page, /^Vegetariana/).click();
    await save(page, 'pizza');

    await card(page, 'Vegetariana')
      .getByRole('button', {name: /^Agregar/})
      .click();
    await openCheckout(page);
    await choosePaymentMethod(page, 'Efectivo');
    await save(page, 'checkout');

    const {id} = await control.placeOrder();
    await control.advance(id, {status: 'in_transit'});
    await page.reload();
    await tab(page, 'Pedidos').click();
    await save(page, 'tracking');

    await tab(page, 'Forno Puntos').click();
    await save(page, 'points');
  } finally {
    await Promise.all([browser.close(), sandbox.close()]);
  }
};

main().catch((error: Error) => {
  console.error(error.message);
  process.exit(1);
});
