import {IDENTIFIER} from '@/store/menu/sections';
import Dessert from '@drawings/categories_dessert.svg';
import Drink from '@drawings/categories_drink.svg';
import Extra from '@drawings/categories_extra.svg';
import Pizza from '@drawings/categories_pizza.svg';
import Promotion from '@drawings/categories_promotion.svg';
import Side from '@drawings/categories_side.svg';

/** The tiles of the home grid, by section. All countries share the illustrations. */
export const menuGrid = [
  {identifier: IDENTIFIER.PROMOTIONS, image: Promotion},
  {identifier: IDENTIFIER.PIZZA, image: Pizza},
  {identifier: IDENTIFIER.SIDE, image: Side},
  {identifier: IDENTIFIER.DRINK, image: Drink},
  {identifier: IDENTIFIER.DESSERT, image: Dessert},
  {identifier: IDENTIFIER.EXTRA, image: Extra},
];
