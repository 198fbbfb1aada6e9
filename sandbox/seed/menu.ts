import type {CountryCode} from '../countries';
import {COUNTRIES} from '../countries';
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

type Row = [id: number, name: string, category: string, traits?: Partial<Ingredient>];

const BASE = {base: true, price_modifier: false};

const ROWS: Row[] = [
  [801, 'Salsa de tomate', 'base_sauce', BASE],
  [802, 'Salsa barbacoa', 'base_sauce'],
  [803, 'Sin salsa extra', 'extra_sauce', BASE],
  [804, 'Salsa de ajo', 'extra_sauce'],
  [805, 'Mozzarella', 'base_cheese', BASE],
  [806, 'Queso vegano', 'base_cheese'],
  [811, 'Pepperoni', 'meat'],
  [812, 'Jamón', 'meat'],
  [813, 'Tocino', 'meat'],
  [814, 'Pollo', 'meat'],
  [821, 'Champiñón', 'vegetable'],
  [822, 'Cebolla', 'vegetable'],
  [823, 'Pimiento', 'vegetable'],
  [824, 'Tomate', 'vegetable'],
  [825, 'Aceituna', 'vegetable'],
  [826, 'Jalapeño', 'vegetable'],
  [831, 'Queso azul', 'extra_cheese'],
  [832, 'Doble mozzarella', 'extra_cheese'],
  [841, 'Carne mechada', 'premium'],
  [842, 'Piña', 'premium'],
  [851, 'Shot de queso', 'shots', {unavailable_for_halves: true}],
  [861, 'Bien cocida', 'not_ingredient', {price_modifier: false}],
];

export const seedIngredients = (): Record<string, Ingredient> =>
  Object.fromEntries(
    ROWS.map(([id, name, category, traits]) => [
      id,
      {id, name, category, price_modifier: true, base: false, unavailable_for_halves: false, ...traits},
    ]),
  );
