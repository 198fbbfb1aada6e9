import {IDENTIFIER} from '@/store/menu/sections';
import {categoriesOrder} from '@/utils/products';
import Dessert from '@drawings/categories_dessert.svg';
import Drink from '@drawings/categories_drink.svg';
import Extra from '@drawings/categories_extra.svg';
import Pizza from '@drawings/categories_pizza.svg';
import Promotion from '@drawings/categories_promotion.svg';
import Side from '@drawings/categories_side.svg';

/** All countries share the illustrations. */
const images = {promotions: Promotion, pizza: Pizza, side: Side, drink: Drink, dessert: Dessert, extra: Extra};

/** The tiles of the home grid, in the order of the menu's sections. */
export const menuGrid = [IDENTIFIER.PROMOTIONS, ...categoriesOrder].map(identifier => ({
  identifier,
  image: images[identifier],
}));
