import {lastVisitWithPizzaAndWater} from '../test/lastVisit';
import {PRICES} from '../test/priceRequests';

import {button, cartReview} from './elements';
import {openShop} from './shop';

it('applies and undoes a promotion in the cart review, then accepts a cheaper combo in the checkout', async () => {
  const {page, control} = await openShop({
    storage: lastVisitWithPizzaAndWater(),
    given: sandbox => sandbox.remote({dynamic_prices: true}),
  });
  const review = cartReview(page);
  const duo = review.getByRole('checkbox', {name: /^Combo Duo\. ¡Ahorrarás \$[\d.]+ /});
  // The restored cart is priced again, and the promotions wait for that.
  await control.force({path: PRICES, delay_ms: 1500, run: true});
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
  await control.force({path: PRICES, delay_ms: 300, run: true});
  await button(page, '+ Añadir al carrito').click();
  await proposal.waitFor({state: 'detached'});

  await page.getByRole('heading', {name: 'Carrito', exact: true}).waitFor();
  await page.goBack();
  await button(page, 'Carrito: 1').waitFor();
});
