import {lastVisit, lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {sandboxOf} from './app';
import {confirmButton, openCheckout, orderPlaced} from './checkout';
import {installClock} from './clock';
import {button, card, field, radio, section, tab} from './elements';
import {type Memory, rememberMember} from './memory';
import {openShop} from './shop';

const openAs = async (name: string, storage: Memory) => {
  const {origin} = await sandboxOf('cl');
  const opened = await openShop({storage: {...storage, ...(await rememberMember(origin, 'cl', name))}});
  const {page} = opened;
  const clock = await installClock(page);
  const order = async () => {
    await confirmButton(page).click();
    await clock.skipUntil(orderPlaced(page));
    await orderPlaced(page).getByRole('button').click();
  };
  return {...opened, order};
};

it('buys a gift card for a friend, who pays with its mailed code and then sees what is left', async () => {
  const buyer = await openAs('ana', {...lastVisit(), '@Payment:paymentMethod': '"oneclick402"'});
  await button(buyer.page, /Ir a gift cards/).click();
  await radio(buyer.page, /^\$20\.000/).click();
  await field(buyer.page, 'Nombre del destinatario').fill('Bea');
  await field(buyer.page, 'Email del destinatario').fill('bea@sandbox.test');
  await field(buyer.page, 'De (tu nombre)').fill('Ana');
  await button(buyer.page, /Comprar ahora\s+\$18\.000/).click();
  await buyer.page.getByText('Entrega digital').waitFor();
  await buyer.order();
  expect(await buyer.control.orders()).toMatchObject([{status: 'fulfilled', total_price: 18_000, payments_taken: 1}]);

  const {page, control, order} = await openAs('bea', {
    ...lastVisitWithPizzaAndWater(),
    '@Payment:paymentMethod': '"cash"',
  });
  const code = await control.readCode('bea@sandbox.test');
  const redeem = async () => {
    await openCheckout(page);
    await field(page, 'Ingresa aquí tu código').fill(code);
    await button(page, 'Aplicar').click();
  };

  await redeem();
  await page.getByText('Saldo disponible: $20.000').waitFor();
  await page.getByText('Tu próximo saldo será de: $8.000').waitFor();
  await order();

  await tab(page, 'Inicio').click();
  await section(page, 'Pizzas').click();
  await button(page, /^Pepperoni, /).click();
  await card(page, 'Pepperoni')
    .getByRole('button', {name: /^(Agregar|Añadir)\b.*\d/})
    .click();
  await redeem();
  await page.getByText('Saldo disponible: $8.000').waitFor();
});
