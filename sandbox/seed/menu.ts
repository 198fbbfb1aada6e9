import {COUNTRIES, type CountryCode} from '../countries';
import type {Topping} from '../pictures/pizza';
import type {Ingredient} from '../records';

/** The order of the keys is the order on the screen. */
const SIZES = {medium: 'Mediana', family: 'Familiar', extra_large: 'XL'};
const CRUSTS = {traditional: 'Tradicional', thin: 'Fina', stuffed: 'Borde de queso'};

const SIZES_PT = {medium: 'Média', family: 'Familiar', extra_large: 'XL'};
const CRUSTS_PT = {traditional: 'Tradicional', thin: 'Fina', stuffed: 'Rebordo de queijo'};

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

type Row = [id: number, name: string, category: string, topping?: Topping, traits?: Partial<Ingredient>];

const BASE = {base: true, price_modifier: false};

const ROWS: Row[] = [
  [801, 'Salsa de tomate', 'base_sauce', 'tomatoSauce', BASE],
  [802, 'Salsa barbacoa', 'base_sauce', 'barbecueSauce'],
  [803, 'Sin salsa extra', 'extra_sauce', undefined, BASE],
  [804, 'Salsa de ajo', 'extra_sauce', 'garlicSauce'],
  [805, 'Mozzarella', 'base_cheese', 'mozzarella', BASE],
  [806, 'Queso vegano', 'base_cheese', 'mozzarella'],
  [811, 'Pepperoni', 'meat', 'pepperoni'],
  [812, 'Jamón', 'meat', 'ham'],
  [813, 'Tocino', 'meat', 'bacon'],
  [814, 'Pollo', 'meat', 'chicken'],
  [821, 'Champiñón', 'vegetable', 'mushroom'],
  [822, 'Cebolla', 'vegetable', 'onion'],
  [823, 'Pimiento', 'vegetable', 'pepper'],
  [824, 'Tomate', 'vegetable', 'tomato'],
  [825, 'Aceituna', 'vegetable', 'olive'],
  [826, 'Jalapeño', 'vegetable', 'jalapeno'],
  [831, 'Queso azul', 'extra_cheese', 'blueCheese'],
  [832, 'Doble mozzarella', 'extra_cheese', 'mozzarella'],
  [841, 'Carne mechada', 'premium', 'beef'],
  [842, 'Piña', 'premium', 'pineapple'],
  [851, 'Shot de queso', 'shots', 'mozzarella', {unavailable_for_halves: true}],
  [861, 'Bien cocida', 'not_ingredient', undefined, {price_modifier: false}],
];

export const seedIngredients = (): Record<string, Ingredient> =>
  Object.fromEntries(
    ROWS.map(([id, name, category, topping, traits]) => [
      id,
      {
        id,
        name,
        category,
        price_modifier: true,
        base: false,
        unavailable_for_halves: false,
        ...(topping && {drawing: `topping-${topping}`}),
        ...traits,
      },
    ]),
  );
