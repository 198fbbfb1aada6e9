import Dessert from '@drawings/categories_dessert.svg';
import Drink from '@drawings/categories_drink.svg';
import Extra from '@drawings/categories_extra.svg';
import Pizza from '@drawings/categories_pizza.svg';
import Promotion from '@drawings/categories_promotion.svg';
import Side from '@drawings/categories_side.svg';

/** The tiles of the home grid. All countries share the illustrations, whose lower left is free for a white title. */
export const menuGrid = [Promotion, Pizza, Side, Drink, Dessert, Extra].map((image, index) => ({
  sectionIndex: index + 1,
  image,
}));
