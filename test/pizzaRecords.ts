import type {MenuItem} from '@/store/menu/types';
import type {Ingredient, PizzaSide} from '@/store/pizza/types';

const paid = (id: number, name: string, category: string): Ingredient => ({id, name, category, priceModifier: true});
const base = (id: number, name: string, category: string): Ingredient => ({id, name, category, base: true});

export const TOMATO = base(1, 'Salsa Tomate', 'base_sauce');
export const BARBECUE = paid(2, 'Barbacoa', 'base_sauce');
export const NORMAL_SAUCE = base(3, 'Normal', 'extra_sauce');
export const MOZZARELLA = base(4, 'Mozzarella', 'base_cheese');
export const HAM = paid(5, 'Jamón', 'meat');
export const BACON = paid(6, 'Tocino', 'meat');
export const ONION = paid(7, 'Cebolla', 'vegetable');
export const OLIVE = paid(8, 'Aceituna', 'vegetable');
export const SHRIMP = paid(9, 'Camarón', 'premium');
export const WELL_DONE: Ingredient = {id: 10, name: 'Bien cocida', category: 'not_ingredient'};

export const BASE = [TOMATO, NORMAL_SAUCE, MOZZARELLA];
export const CATALOGUE = [ONION, MOZZARELLA, HAM, BARBECUE, TOMATO, NORMAL_SAUCE, BACON, OLIVE, SHRIMP, WELL_DONE];

export const on = (side: PizzaSide, ...entries: Ingredient[]): Ingredient[] =>
  entries.map(entry => ({quantity: 1, ...entry, side}));

export const double = (entry: Ingredient): Ingredient => ({...entry, quantity: 2});

/** Its variants' ids are ten times its own, plus 1 (family, traditional), 2 (family, thin) or 3 (medium, traditional). */
export const menuPizza = (id: number, category: string): MenuItem => ({
  id,
  menuableId: id,
  menuableType: 'Pizza',
  menuable: {id, category, name: `Pizza ${id}`},
  variants: [
    {size: 'family', crust: 'traditional', price: 8000},
    {size: 'family', crust: 'thin', price: 9000},
    {size: 'medium', crust: 'traditional', price: 6000},
  ].map(({size, crust, price}, index) => ({
    id: index,
    menuableId: id * 10 + index + 1,
    menuableType: 'PizzaVariant',
    price,
    priceCurrency: 'CLP',
    menuable: {size, crust, productId: id},
  })),
});

export const MENU = [menuPizza(1, 'pizza'), menuPizza(2, 'specialty'), menuPizza(3, 'byop'), menuPizza(4, 'by_halves')];

export const chosen = (option: string) => [{id: 0, name: option, option}];
