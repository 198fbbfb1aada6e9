import {type Shop, withCart} from '@test/withCart';

const TWO_FOR_ONE = 502;
const PEPPERONI = {pizza: 110, variant: 1101};
const VEGETARIAN = {pizza: 120, variant: 1201};

let shop: Shop;
let loadStep: typeof import('./loading').loadStep;
withCart(
  opened => (shop = opened),
  () => (loadStep = require('./loading').loadStep),
);

const openStep = (currentStep: number, cartIndex?: number) => {
  const params = {offerId: TWO_FOR_ONE, currentStep, cartIndex, title: '2x1'};
  shop.dispatch(shop.creators.nav.navigate('MakeYourOfferStep', params));
  return shop.dispatch(loadStep(params));
};

const chosen = () => Object.values(shop.getState().offer.selectedOfferItems).map(({menuableId}) => menuableId);

it("fails an edited step whose pizza doesn't load, rather than putting another in its place", async () => {
  const {dispatch, getState, creators, control} = shop;
  await openStep(0);
  for (const [step, {pizza}] of [PEPPERONI, VEGETARIAN].entries()) {
    await dispatch(creators.pizza.setCurrentOfferStepPizzaValues(step, pizza));
    await dispatch(creators.offer.addCurrentStepPizza(step, getState().offer.currentOffer.groups![step]!.id));
  }
  await dispatch(creators.offer.addOfferToCart());

  await openStep(0, 0);
  await control.force({path: `/pizzas/${VEGETARIAN.pizza}`, status: 500});
  expect((await openStep(1, 0)).ok).toBe(false);
  expect(chosen()).toEqual([PEPPERONI.variant]);

  expect((await openStep(1, 0)).ok).toBe(true);
  expect(chosen()).toEqual([PEPPERONI.variant, VEGETARIAN.variant]);
});

it('leaves nothing behind of a first step that was closed while it loaded', async () => {
  const {dispatch, getState, creators} = shop;
  const loading = openStep(0);
  dispatch(creators.menu.resetProductMakers());
  await loading;

  expect(getState().offer).toMatchObject({currentOfferLoading: false});
  expect([getState().offer.currentOffer, getState().pizza.compositions]).toEqual([{}, {}]);
});
