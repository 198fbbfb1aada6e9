import type {Banner} from '@/store/menu/types';
import type {RootState} from '@/store/types';

import {findBannerTarget} from './banners';

// Entries, pizzas, other products and offers all have the number 7.
const drink = {id: 7, menuableId: 7, menuableType: 'Complement'};
const pizza = {id: 1, menuableId: 7, menuableType: 'Pizza'};
const family = {id: 8};
const offer = {id: 7, variants: [{id: 7}, family]};
const state = {menu: {menuList: [drink, pizza]}, offer: {promotions: [offer]}} as RootState;

it.each([
  [{bannerableType: 'Pizza', bannerableId: 7}, pizza],
  [{bannerableType: 'PizzaVariant', bannerableId: 71, bannerable: {id: 71, productId: 7}}, pizza],
  [{bannerableType: 'ComplementVariant', bannerableId: 72, bannerable: {id: 72, productId: 7}}, drink],
  [{bannerableType: 'Combo', bannerableId: 7}, offer],
  [{bannerableType: 'Offer', bannerableId: 8}, family],
  [{bannerableType: 'Offer', bannerableId: 1}, undefined],
  [{bannerableType: 'Rule', bannerableId: 7}, undefined],
])('finds what the banner %j advertises', (banner, target) => {
  expect(findBannerTarget(state, banner as Banner)).toBe(target);
});
