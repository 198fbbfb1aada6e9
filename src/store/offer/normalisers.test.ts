import {normalizePromotions} from './normalisers';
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
