import {lastVisitWithPizzaAndWater} from '../test/lastVisit';

import {openApp} from './app';
import {button} from './elements';

it('applies and undoes a promotion in the cart review, then accepts a cheaper combo in the checkout', async () => {
  const {page, control} = await openApp({
    width: 320,
    height: 640,
    storage: lastVisitWithPizzaAndWater(),
    given: sandbox => sandbox.remote({dynamic_prices: true}),
  });
  const review = page.getByRole('dialog', {name: 'Tu pedido'});
  const duo = review.getByRole('checkbox', {name: /^Combo Duo\. ¡Ahorrarás \$[\d.]+ /});
  await button(page, 'Carrito: 2').click();

  await duo.click();
  await review.getByText('¡Promoción aplicada!').waitFor();
  await review.getByText('Combo Duo', {exact: true}).waitFor();
  expect(await review.getByText('Agua', {exact: true}).count()).toBe(0);

  await button(page, '¡Deshacer!').click();
  await review.getByText('Agua', {exact: true}).waitFor();
  await duo.waitFor();

  await review.getByRole('button', {name: /Continuar al pago/}).click();
  const proposal = page.getByRole('dialog', {name: '¡Desbloqueaste una promoción!'});
  await proposal.getByText(/Ahórrate/).click();
  await control.force({path: '/shopping_carts/prices', delay_ms: 300, run: true});
  await button(page, '+ Añadir al carrito').click();
  await proposal.waitFor({state: 'detached'});

  await page.getByRole('heading', {name: 'Carrito', exact: true}).waitFor();
  await page.goBack();
  await button(page, 'Carrito: 1').waitFor();
});
