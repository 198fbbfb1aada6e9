import {COUNTRIES, type CountryCode} from '../countries';
import type {Product, Variant} from '../menu/types';

import {complements} from './complements';
import {BASE_INGREDIENT_IDS, seedSizesAndCrusts, toppingOf, type Crust, type Size} from './menu';
import {PIZZAS, type SeededProduct} from './pizzas';
import {translate} from './texts';

const PIZZA_VARIANTS: [Size, Crust, surcharge: number][] = [
  ['medium', 'traditional', 0],
  ['medium', 'thin', 0.5],
  ['family', 'traditional', 3],
  ['family', 'thin', 3.5],
  ['family', 'stuffed', 4.5],
  ['extra_large', 'traditional', 7],
];

export const blankProduct = (id: number): Product => ({
  id,
  type: 'Complement',
  name: '',
  description: '',
  category: 'side',
  price: 0,
  initial_price: null,
  hidden: false,
  product_hide: false,
  dropdown_text: '',
  side_category: null,
  is_alcohol: false,
  unavailable_for_halves: false,
  unpermitted_modify_cheese: false,
  garlic_sauce: false,
  food_type: [],
  loyalty_multiplier: 1,
  free_extras: 0,
  calories: 0,
  grams: 0,
  portions: 0,
  recipe: [],
  missing_ingredients: [],
  not_in_stores: [],
  drawing: 'side',
});

/** A variant's id is its product's id followed by its position, from 1. */
const numberVariants = (productId: number, variants: Omit<Variant, 'id' | 'hidden'>[]) =>
  Object.fromEntries(
    variants.map((variant, index) => {
      const id = productId * 10 + index + 1;
      return [id, {...variant, id, hidden: false}];
    }),
  );

const buildProduct = (code: CountryCode, {variants, hasOneVariant, ...seed}: SeededProduct): Product => {
  const {unit} = COUNTRIES[code];
  const ownVariants = variants?.map(([name, surcharge]) => ({
    name: translate(code, name),
    size: null,
    crust: null,
    surcharge: surcharge * unit,
  }));
  return {
    ...blankProduct(seed.id),
    ...seed,
    name: translate(code, seed.name),
    description: translate(code, seed.description),
    dropdown_text: translate(code, seed.dropdown_text ?? ''),
    price: seed.price * unit,
    ...(ownVariants && {variants: numberVariants(seed.id, ownVariants)}),
  };
};

const buildPizza = (code: CountryCode, seed: SeededProduct): Product => {
  const {sizes, crusts} = seedSizesAndCrusts(code).translations;
  const {id, recipe = [], hasOneVariant} = seed;
  const variants = PIZZA_VARIANTS.slice(0, hasOneVariant ? 1 : undefined).map(([size, crust, surcharge]) => ({
    name: `${sizes[size]}, ${crusts[crust]}`,
    size,
    crust,
    surcharge: surcharge * COUNTRIES[code].unit,
  }));
  const drawing = ['pizza', ...recipe.map(toppingOf)].join('-');
  return {
    ...buildProduct(code, {category: 'pizza', grams: 105, portions: 6, drawing, ...seed}),
    type: 'Pizza',
    recipe: [...BASE_INGREDIENT_IDS, ...recipe],
    variants: numberVariants(id, variants),
  };
};

export const seedProducts = (code: CountryCode): Record<string, Product> => {
  const products = [
    ...PIZZAS.map(seed => buildPizza(code, seed)),
    ...complements(code).map(seed => buildProduct(code, seed)),
  ];
  return Object.fromEntries(products.map(product => [product.id, product]));
};
