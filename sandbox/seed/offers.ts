import {COUNTRIES, type CountryCode} from '../countries';
import type {Offer} from '../menu/types';

import {COUNTER_STORE_ID} from './stores';
import {translate, type Text} from './texts';

export const DUO_OFFER_ID = 501;
export const PERCENT_OFFER_ID = 506;

/** A variant or product id, with its surcharge if it has one. */
type Choice = number | [menuableId: number, delta: number];
type Group = [name: Text, choices: Choice[], optional?: 'optional'];

interface SeededOffer extends Partial<Omit<Offer, 'name' | 'description' | 'dropdown_text' | 'groups'>> {
  id: number;
  name: Text;
  description: Text;
  dropdown_text?: Text;
  groups: Group[];
}

const FAVOURITES = [110, 120, 130];
const MORE_FAVOURITES = [...FAVOURITES, 160, 161, 162, 164, 167];

const medium = (pizzas: number[]) => pizzas.map(id => id * 10 + 1);
const family = (pizzas: number[]) => pizzas.map(id => id * 10 + 3);
const plus = (delta: number, ids: number[]) => ids.map((id): Choice => [id, delta]);

const PIZZA: Text = ['Elige tu pizza', 'Escolhe a tua pizza'];
const DRINK: Text = ['Elige tu bebida', 'Escolhe a tua bebida'];
const SIDE: Text = ['Elige tu acompañamiento', 'Escolhe a tua entrada'];
const DESSERT: Text = ['Elige tu postre', 'Escolhe a tua sobremesa'];

const twoPizzas = (choices: Choice[]): Group[] => [
  [['Primera pizza', 'Primeira pizza'], choices],
  ['Segunda pizza', choices],
];

const TWO_FOR_ONE = {
  name: '2x1',
  grouper: '2x1',
  promoted: true,
  drawing: 'pizza-pepperoni_pizza-mushroom-pepper-olive',
};

const seeds = (wings: number): SeededOffer[] => [
  {
    id: DUO_OFFER_ID,
    name: 'Combo Duo',
    offer_type: 'Combo',
    price: 11,
    customizable: true,
    drawing: 'pizza-pepperoni_drink',
    description: [
      'Una pizza mediana y una bebida. Hazla familiar por un poco más.',
      'Uma pizza média e uma bebida. Passa a familiar por pouco mais.',
    ],
    groups: [
      [PIZZA, [...medium(FAVOURITES), ...plus(3, family(FAVOURITES))]],
      [DRINK, [221, 2202, [222, 1]]],
    ],
  },
  {
    ...TWO_FOR_ONE,
    id: 502,
    price: 12,
    dropdown_text: ['Medianas', 'Médias'],
    description: ['Dos pizzas medianas al precio de una.', 'Duas pizzas médias pelo preço de uma.'],
    groups: twoPizzas(medium(FAVOURITES)),
  },
  {
    ...TWO_FOR_ONE,
    id: 503,
    price: 15,
    dropdown_text: 'Familiares',
    description: ['Dos pizzas familiares al precio de una.', 'Duas pizzas familiares pelo preço de uma.'],
    groups: twoPizzas(family(FAVOURITES)),
  },
  {
    id: 504,
    name: ['Exclusiva Oro', 'Exclusiva Ouro'],
    price: 9,
    loyalty_levels: [{level: 3}],
    drawing: 'pizza-blueCheese-mozzarella_dip-garlic',
    description: [
      'Una pizza familiar a precio de mediana, solo para el nivel Oro.',
      'Uma pizza familiar a preço de média, só para o nível Ouro.',
    ],
    groups: [[PIZZA, family(FAVOURITES)]],
  },
  {
    id: 505,
    name: ['Arma tu combo', 'Cria o teu combo'],
    offer_type: 'Combo',
    price: 12,
    customizable: true,
    free_extras: 2,
    limit_free_extras_by_category: {meat: 1, extra_cheese: 1},
    ingredients_enabled: {premium: false, extra_sauce: false},
    not_in_stores: [COUNTER_STORE_ID],
    drawing: 'pizza-ham-olive_side-wings_dessert',
    description: [
      'Tu pizza con dos ingredientes, alitas y, si quieres, un postre.',
      'A tua pizza com dois ingredientes, asinhas e, se quiseres, uma sobremesa.',
    ],
    groups: [
      [
        ['Arma tu pizza', 'Cria a tua pizza'],
        [1001, 1002, [1003, 3]],
      ],
      [SIDE, [wings]],
      [DESSERT, [[230, 2]], 'optional'],
    ],
  },
  {
    id: PERCENT_OFFER_ID,
    name: '15 %',
    discount: 15,
    drawing: 'pizza-mushroom-pepper-olive',
    description: [
      'Una de nuestras favoritas con un 15 % de descuento.',
      'Uma das nossas favoritas com 15 % de desconto.',
    ],
    groups: [[PIZZA, [...medium(FAVOURITES), ...family(FAVOURITES)]]],
  },
  {
    id: 507,
    name: ['Banquete Familiar', 'Banquete em Família'],
    offer_type: 'Combo',
    price: 26,
    promoted: true,
    customizable: true,
    drawing: 'pizza-pepperoni-pepper-mushroom-olive-ham_side_drink',
    description: [
      'Dos pizzas familiares, un acompañamiento y una bebida grande. Comen seis.',
      'Duas pizzas familiares, uma entrada e uma bebida grande. Dá para seis.',
    ],
    groups: [...twoPizzas(family(MORE_FAVOURITES)), [SIDE, [210, 212, 214]], [DRINK, [2202, 2252]]],
  },
  {
    id: 508,
    name: ['Noche de Partido', 'Noite de Jogo'],
    offer_type: 'Combo',
    price: 17,
    promoted: true,
    loyalty_multiplier: 2,
    drawing: 'pizza-chicken-bacon-onion_side-wings_side-rings',
    description: [
      'Una pizza familiar, alitas y algo más para picar hasta el último minuto.',
      'Uma pizza familiar, asinhas e mais um petisco até ao último minuto.',
    ],
    groups: [
      [PIZZA, family([110, 161, 163, 168])],
      [['Tus alitas', 'As tuas asinhas'], [wings]],
      [SIDE, [214, 212, [213, 1]]],
    ],
  },
  {
    id: 509,
    name: ['Final Dulce', 'Final Doce'],
    offer_type: 'Combo',
    price: 12,
    promoted: true,
    drawing: 'pizza-tomato-mozzarella-basil_dessert-cheesecake',
    description: [
      'Una pizza mediana y el postre que más te tiente.',
      'Uma pizza média e a sobremesa que mais te tentar.',
    ],
    groups: [
      [PIZZA, medium(MORE_FAVOURITES)],
      [DESSERT, [233, 231, 232, 230]],
    ],
  },
  {
    id: 510,
    name: 'Combo Verde',
    offer_type: 'Combo',
    price: 14,
    promoted: true,
    drawing: 'pizza-tomato-pepper-corn-onion-basil_side-salad_drink-lemonade',
    description: [
      'Una pizza mediana sin carne, ensalada caprese y limonada.',
      'Uma pizza média sem carne, salada caprese e limonada.',
    ],
    groups: [
      [PIZZA, medium([165, 120, 160])],
      ['', [215]],
      [DRINK, [224, 221, 2201, [2202, 1]]],
    ],
  },
  {
    id: 511,
    name: ['Pasa y Llévala', 'Passa e Leva'],
    price: 7,
    dispatch_method: 'in_store',
    drawing: 'pizza-ham-pineapple',
    description: [
      'Una pizza mediana a precio especial si la recoges en tienda.',
      'Uma pizza média a preço especial se a levantares na loja.',
    ],
    groups: [[PIZZA, medium([162, 150, 160, 110])]],
  },
];

export const blankOffer = (id: number): Offer => ({
  id,
  name: '',
  description: '',
  dropdown_text: '',
  offer_type: 'Offer',
  price: null,
  main_price: null,
  discount: 0,
  start_datetime: '2024-01-01T00:00:00.000Z',
  end_datetime: '2099-12-31T23:59:59.000Z',
  grouper: null,
  promoted: false,
  hidden: false,
  customizable: false,
  loyalty_levels: [],
  loyalty_multiplier: 1,
  free_extras: 0,
  limit_free_extras_by_category: {},
  ingredients_enabled: {},
  dispatch_method: null,
  not_in_stores: [],
  groups: [],
  drawing: 'pizza',
});

/** Offer 501 has the groups 5011 and 5012, and group 5011 the choices 501101, 501102 and so on. */
const buildOffer = (code: CountryCode, seed: SeededOffer): Offer => {
  const {unit} = COUNTRIES[code];
  return {
    ...blankOffer(seed.id),
    ...seed,
    name: translate(code, seed.name),
    description: translate(code, seed.description),
    dropdown_text: translate(code, seed.dropdown_text ?? ''),
    price: seed.price ? seed.price * unit : null,
    groups: seed.groups.map(([name, choices, optional], groupIndex) => {
      const id = seed.id * 10 + groupIndex + 1;
      return {
        id,
        name: translate(code, name),
        optional_step: Boolean(optional),
        choices: choices.map((choice, index) => {
          const [menuableId, delta] = typeof choice === 'number' ? [choice, 0] : choice;
          return {id: id * 100 + index + 1, menuable_id: menuableId, delta: delta * unit};
        }),
      };
    }),
  };
};

export const seedOffers = (code: CountryCode): Record<string, Offer> => {
  // Only in Chile do the wings have variants.
  const wings = code === 'cl' ? 2111 : 211;
  return Object.fromEntries(seeds(wings).map(seed => [seed.id, buildOffer(code, seed)]));
};
