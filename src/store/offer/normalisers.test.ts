import {normalizeOffer, normalizePromotions} from './normalisers';
import type {RawPromotion} from './types';

const promotion = (id: number, grouper?: string): RawPromotion => ({
  id,
  name: `Promotion ${id}`,
  description: '',
  offer_type: 'Offer',
  grouper,
});

it('folds the promotions of one grouper into the first of them', () => {
  const promotions = normalizePromotions([promotion(1, 'g'), promotion(2), promotion(3, 'g'), promotion(4, 'h')]);

  expect(
    promotions.map(({id, variants, selectedPromotionVariantId}) => [
      id,
      variants?.map(variant => variant.id),
      selectedPromotionVariantId,
    ]),
  ).toEqual([
    [1, [1, 3], 1],
    [2, undefined, undefined],
    [4, [4], 4],
  ]);
});

it('puts the pizzas that the customer builds first in their step', () => {
  const products = ['specialty', 'byop', 'drink', 'byop'].map((category, id) => ({
    id,
    offer_group_id: 1,
    menuable_type: 'PizzaVariant' as const,
    menuable_id: id,
    menuable: {category},
  }));
  const offer = normalizeOffer({...promotion(1), groups: [{id: 1, name: '', product_offer_groups: products}]});

  expect(offer.groups[0]?.productOfferGroups.map(({id}) => id)).toEqual([1, 3, 0, 2]);
  expect(offer.offerStepsLabels).toEqual(['']);
});
