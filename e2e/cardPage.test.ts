import {lastVisit, storedCart} from '../test/lastVisit';

import {sandboxOf} from './app';
import {confirmButton, gatewayFrame, onGateway, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, field} from './elements';
import {rememberMember} from './memory';
import {openShop} from './shop';

const PIZZA = {menuableId: 1103, menuableType: 'PizzaVariant', name: 'Pepperoni', quantity: 1, total: 15_000};
const CAMPAIGN_BIN = '450995';

it("takes only a campaign's cards on Mercado Pago's page, and another card after a refusal", async () => {
  const {origin} = await sandboxOf('cl');
  const storage = {...lastVisit(), ...storedCart([PIZZA]), ...(await rememberMember(origin, 'cl'))};
  const {page, control} = await openShop({storage});
  await openCheckout(page);
  await field(page, 'Ingresa aquí tu código').fill(CAMPAIGN_BIN);
  await button(page, 'Aplicar').click();
  await button(page, /Débito y crédito/).waitFor();
  const clock = await installClock(page);
  await confirmButton(page).click();
  await clock.skipUntil(gatewayFrame(page));

  const [number, pay] = [onGateway(page, 'number'), onGateway(page, 'pay')];
  await number.fill('4111111111111111');
  await gatewayFrame(page)
    .contentFrame()
    .getByText(/tu tarjeta no aplica/)
    .waitFor();
  expect(await pay.isDisabled()).toBe(true);
  // The page runs a third party's script, which must not reach the customer's tokens.
  await expect(pay.evaluate(() => window.parent.localStorage.length)).rejects.toThrow(/SecurityError/);

  await number.fill(`${CAMPAIGN_BIN}0000000002`);
  await pay.click();
  await page.getByRole('dialog').getByRole('button', {name: 'Volver'}).click();

  await number.fill(`${CAMPAIGN_BIN}0000001111`);
  await pay.dblclick();
  await orderPlaced(page).waitFor();
  expect(await control.orders()).toMatchObject([{status: 'created', payments_started: 2, payments_taken: 1}]);
});
