import {COUNTRIES, type CountryCode} from '../countries';
import type {Day} from '../records';

import {BROWNIE_ID, GARLIC_SAUCE_ID} from './complements';
import {PIZZAS} from './pizzas';
import {translate, type Text} from './texts';

export interface Benefit {
  comp_id: number;
  name: string;
  description: string;
  category: string;
  /** Percent. */
  discount: number;
  product_ids: number[];
  pizza_size: string;
  min_amount: number;
  free_delivery_days: Day[];
}

/** What points buy, cheapest first. */
export const REWARDS = [
  {id: 651, menuable_id: 210, points: 100},
  {id: 652, menuable_id: 1101, points: 300},
  {id: 653, menuable_id: 1103, points: 500},
];

const SPECIALTY_IDS = PIZZAS.filter(({recipe}) => recipe).map(({id}) => id);

export const seedLevels = (code: CountryCode) => {
  const benefit = (id: number, name: Text, description: Text, terms: Partial<Benefit>): Benefit => ({
    comp_id: id,
    name: translate(code, name),
    description: translate(code, description),
    category: '',
    discount: 0,
    product_ids: [],
    pizza_size: '',
    min_amount: 0,
    free_delivery_days: [],
    ...terms,
  });
  return [
    {
      id: 661,
      level: 1,
      min_points: 0,
      name: translate(code, ['Bronce', 'Bronze']),
      description: translate(code, ['Suma puntos con cada pedido.', 'Junta pontos em cada pedido.']),
      benefits: [],
    },
    {
      id: 662,
      level: 2,
      min_points: 1000,
      name: translate(code, ['Plata', 'Prata']),
      description: translate(code, [
        'Las pizzas familiares te cuestan menos.',
        'As pizzas familiares ficam mais baratas.',
      ]),
      benefits: [
        benefit(
          671,
          ['20 % en familiares', '20 % nas familiares'],
          ['20 % de descuento en las especialidades familiares.', '20 % de desconto nas especialidades familiares.'],
          {category: 'pizza', discount: 20, product_ids: SPECIALTY_IDS, pizza_size: 'family'},
        ),
      ],
    },
    {
      id: 663,
      level: 3,
      min_points: 3000,
      name: translate(code, ['Oro', 'Ouro']),
      description: translate(code, ['Regalos en cada pedido.', 'Ofertas em cada pedido.']),
      benefits: [
        benefit(
          672,
          ['Salsa de ajo gratis', 'Molho de alho grátis'],
          ['Una salsa de ajo gratis en cada pedido.', 'Um molho de alho grátis em cada pedido.'],
          {
            category: 'extra',
            discount: 100,
            product_ids: [GARLIC_SAUCE_ID],
          },
        ),
        benefit(
          673,
          ['Envío gratis', 'Entrega grátis'],
          ['Envío gratis los sábados y domingos.', 'Entrega grátis aos sábados e domingos.'],
          {category: 'delivery', free_delivery_days: ['saturday', 'sunday']},
        ),
        benefit(
          674,
          ['Brownie de regalo', 'Brownie de oferta'],
          ['Un brownie de regalo en tus pedidos grandes.', 'Um brownie de oferta nos teus pedidos grandes.'],
          {category: 'dessert', discount: 100, product_ids: [BROWNIE_ID], min_amount: 20 * COUNTRIES[code].unit},
        ),
      ],
    },
  ];
};
