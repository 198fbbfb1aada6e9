import {promotion} from '@test/menuRecords';

import {filterPromotions} from './FeaturedPromotions';

const promotions = [
  promotion(1),
  promotion(2, {hidden: true}),
  promotion(3, {loyaltyLevels: [{level: 3}]}),
  promotion(4, {loyaltyLevels: []}),
];

it.each([
  ['a guest', false, [1, 4]],
  ['a member of any level', true, [1, 3, 4]],
])('features the promotions that are meant for %s', (_who, isLogged, ids) => {
  expect(filterPromotions(promotions, isLogged).map(({id}) => id)).toEqual(ids);
});
