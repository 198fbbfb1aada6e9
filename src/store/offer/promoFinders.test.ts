import {isPromoFromPromoSelling, type OfferLine, type SelectedPromo} from './promoFinders';

const pizza = {menuableId: 7, menuableType: 'Pizza'};
const drink = {menuableId: 7, menuableType: 'Drink'};
const offer = {offerId: 3, offerType: 'Combo'};
const line: OfferLine = {...offer, groupProducts: [drink, pizza]};

it.each<[string, SelectedPromo | undefined, OfferLine, boolean]>([
  ['all its products', {...offer, groupProducts: [pizza]}, line, true],
  [
    'a product of the same number and another kind',
    {...offer, groupProducts: [pizza]},
    {...offer, groupProducts: [drink]},
    false,
  ],
  ['no products', {...offer, groupProducts: [pizza]}, offer, false],
  ['any products when none are asked for', {...offer, groupProducts: []}, offer, true],
  ['a promotion without a list of products', offer, line, false],
  ['another offer', {...offer, offerId: 4, groupProducts: []}, line, false],
  ['another kind of offer', {...offer, offerType: 'Coupon', groupProducts: []}, line, false],
  ['no promotion chosen', [], {}, false],
  ['no promotion known', undefined, {}, false],
])('knows the chosen promotion by its line: %s', (_, promotion, item, expected) => {
  expect(isPromoFromPromoSelling(promotion, item)).toBe(expected);
});
