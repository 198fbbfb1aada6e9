import {COUNTRIES, type CountryCode} from '../countries';
import type {Topping} from '../pictures/pizza';
import type {Ingredient} from '../records';

import {translate, type Text} from './texts';

/** The order of the keys is the order on the screen. */
const SIZES = {medium: 'Mediana', family: 'Familiar', extra_large: 'XL'};
const CRUSTS = {traditional: 'Tradicional', thin: 'Fina', stuffed: 'Borde de queso'};

const SIZES_PT = {medium: 'Média', family: 'Familiar', extra_large: 'XL'};
const CRUSTS_PT = {traditional: 'Tradicional', thin: 'Fina', stuffed: 'Rebordo de queijo'};

export type Size = keyof typeof SIZES;
export type Crust = keyof typeof CRUSTS;

export const seedSizesAndCrusts = (code: CountryCode) => {
  const {unit} = COUNTRIES[code];
  return {
    translations: code === 'pt' ? {sizes: SIZES_PT, crusts: CRUSTS_PT} : {sizes: SIZES, crusts: CRUSTS},
    ingredient_prices: {
      normal: {medium: unit, family: 1.5 * unit, extra_large: 2 * unit},
      premium: {medium: 1.5 * unit, family: 2 * unit, extra_large: 2.5 * unit},
    },
  };
};

type Row = [id: number, name: Text, category: string, topping?: Topping, traits?: Partial<Ingredient>];

const BASE = {base: true, price_modifier: false};
const TOMATO_SAUCE_ID = 801;

/** Every recipe starts with these. */
export const BASE_INGREDIENT_IDS = [TOMATO_SAUCE_ID, 803, 805];

const ROWS: Row[] = [
  [TOMATO_SAUCE_ID, ['Salsa de tomate', 'Molho Tomate'], 'base_sauce', 'tomatoSauce', BASE],
  [802, ['Salsa barbacoa', 'Molho barbecue'], 'base_sauce', 'barbecueSauce'],
  [803, ['Sin salsa extra', 'Sem molho extra'], 'extra_sauce', undefined, BASE],
  [804, ['Salsa de ajo', 'Molho de alho'], 'extra_sauce', 'garlicSauce'],
  [805, 'Mozzarella', 'base_cheese', 'mozzarella', BASE],
  [806, ['Queso vegano', 'Queijo vegano'], 'base_cheese', 'mozzarella'],
  [811, 'Pepperoni', 'meat', 'pepperoni'],
  [812, ['Jamón', 'Fiambre'], 'meat', 'ham'],
  [813, ['Tocino', 'Bacon'], 'meat', 'bacon'],
  [814, ['Pollo', 'Frango'], 'meat', 'chicken'],
  [821, ['Champiñón', 'Cogumelos'], 'vegetable', 'mushroom'],
  [822, ['Cebolla', 'Cebola'], 'vegetable', 'onion'],
  [823, ['Pimiento', 'Pimento'], 'vegetable', 'pepper'],
  [824, 'Tomate', 'vegetable', 'tomato'],
  [825, ['Aceituna', 'Azeitona'], 'vegetable', 'olive'],
  [826, 'Jalapeño', 'vegetable', 'jalapeno'],
  [827, ['Albahaca', 'Manjericão'], 'vegetable', 'basil'],
  [828, ['Maíz', 'Milho'], 'vegetable', 'corn'],
  [831, ['Queso azul', 'Queijo azul'], 'extra_cheese', 'blueCheese'],
  [832, ['Doble mozzarella', 'Dupla mozzarella'], 'extra_cheese', 'mozzarella'],
  [841, ['Carne mechada', 'Carne desfiada'], 'premium', 'beef'],
  [842, ['Piña', 'Ananás'], 'premium', 'pineapple'],
  [851, ['Shot de queso', 'Shot de queijo'], 'shots', 'mozzarella', {unavailable_for_halves: true}],
  [861, ['Bien cocida', 'Bem cozida'], 'not_ingredient', undefined, {price_modifier: false}],
];

export const toppingOf = (ingredientId: number) => ROWS.find(([id]) => id === ingredientId)?.[3];

export const blankIngredient = (id: number): Ingredient => ({
  id,
  name: '',
  category: 'vegetable',
  price_modifier: true,
  base: false,
  unavailable_for_halves: false,
});

export const seedIngredients = (code: CountryCode): Record<string, Ingredient> =>
  Object.fromEntries(
    ROWS.map(([id, name, category, topping, traits]) => [
      id,
      {
        ...blankIngredient(id),
        // In Spain and Portugal the app preselects the sauce by its exact name.
        name: id === TOMATO_SAUCE_ID && code === 'es' ? 'Salsa Tomate' : translate(code, name),
        category,
        ...(topping && {drawing: `topping-${topping}`}),
        ...traits,
      },
    ]),
  );
