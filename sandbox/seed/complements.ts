import type {CountryCode} from '../countries';

import type {SeededProduct} from './pizzas';
import {COUNTER_STORE_ID} from './stores';

export const BROWNIE_ID = 230;
export const GARLIC_SAUCE_ID = 242;

const sides = (code: CountryCode): SeededProduct[] => [
  {
    id: 210,
    name: 'Palitos',
    price: 3,
    dropdown_text: '8 unidades',
    food_type: ['vegetarian'],
    calories: 120,
    portions: 8,
    drawing: 'side',
    description: [
      'Masa fresca horneada con mantequilla de ajo y orégano.',
      'Massa fresca no forno com manteiga de alho e orégãos.',
    ],
  },
  {
    id: 211,
    name: ['Alitas', 'Asinhas'],
    price: 4,
    dropdown_text: '6 unidades',
    food_type: ['mild'],
    calories: 95,
    portions: 6,
    drawing: 'side-wings',
    description: [
      'Alitas de pollo al horno, doradas por fuera y jugosas por dentro.',
      'Asinhas de frango no forno, douradas por fora e suculentas por dentro.',
    ],
    ...(code === 'cl'
      ? {
          variants: [
            ['6 unidades', 0],
            ['12 unidades', 3],
          ],
        }
      : {side_category: 'sauce'}),
  },
  {
    id: 212,
    name: ['Papas Rústicas', 'Batatas Rústicas'],
    price: 3,
    dropdown_text: ['Porción', 'Dose'],
    food_type: ['vegan'],
    calories: 280,
    drawing: 'side-wedges',
    description: ['Gajos con piel, sal de mar y romero.', 'Gomos com casca, sal marinho e alecrim.'],
    ...(code === 'es' && {name: 'Patatas Rústicas'}),
  },
  {
    id: 213,
    name: ['Rollitos de Pepperoni', 'Rolinhos de Pepperoni'],
    price: 4.5,
    dropdown_text: '6 unidades',
    calories: 150,
    portions: 6,
    drawing: 'side-rolls',
    description: [
      'Espirales de masa rellenas de pepperoni y queso fundido.',
      'Espirais de massa recheadas com pepperoni e queijo derretido.',
    ],
  },
  {
    id: 214,
    name: ['Aros de Cebolla', 'Aros de Cebola'],
    price: 3.5,
    dropdown_text: '8 unidades',
    food_type: ['vegetarian'],
    calories: 60,
    portions: 8,
    drawing: 'side-rings',
    description: ['Cebolla dulce en un rebozado que cruje.', 'Cebola doce num polme estaladiço.'],
  },
  {
    id: 215,
    name: ['Ensalada Caprese', 'Salada Caprese'],
    price: 4.5,
    dropdown_text: ['Porción', 'Dose'],
    food_type: ['vegetarian'],
    calories: 220,
    drawing: 'side-salad',
    description: [
      'Tomate, mozzarella fresca y albahaca sobre hojas verdes.',
      'Tomate, mozzarella fresca e manjericão sobre folhas verdes.',
    ],
  },
];

const CAN_OR_BOTTLE: SeededProduct['variants'] = [
  ['Lata 350 ml', 0],
  [['Botella 1,5 L', 'Garrafa 1,5 L'], 1],
];

const DRINKS: SeededProduct[] = [
  {
    id: 220,
    name: 'Cola',
    price: 1.5,
    variants: CAN_OR_BOTTLE,
    calories: 140,
    drawing: 'drink',
    description: ['Bien fría, como debe ser.', 'Bem fresca, como deve ser.'],
  },
  {
    id: 221,
    name: ['Agua', 'Água'],
    price: 2,
    dropdown_text: '500 ml',
    drawing: 'drink-water',
    description: ['Agua mineral de manantial, sin gas.', 'Água mineral de nascente, sem gás.'],
  },
  {
    id: 222,
    name: ['Cerveza', 'Cerveja'],
    price: 2.5,
    dropdown_text: '330 ml',
    is_alcohol: true,
    calories: 150,
    drawing: 'drink-beer',
    description: ['Rubia, ligera y hecha para la pizza.', 'Loira, leve e feita para a pizza.'],
  },
  {
    id: 223,
    name: ['Té', 'Chá'],
    price: 2,
    dropdown_text: '500 ml',
    hidden: true,
    calories: 90,
    drawing: 'drink-tea',
    description: ['Té helado con limón.', 'Chá gelado com limão.'],
  },
  {
    id: 224,
    name: 'Limonada',
    price: 2.5,
    dropdown_text: '500 ml',
    food_type: ['vegan'],
    calories: 110,
    drawing: 'drink-lemonade',
    description: ['Limón recién exprimido con hojas de menta.', 'Limão acabado de espremer com folhas de hortelã.'],
  },
  {
    id: 225,
    name: ['Naranjada', 'Laranjada'],
    price: 1.5,
    variants: CAN_OR_BOTTLE,
    calories: 150,
    drawing: 'drink-orange',
    description: ['Burbujas con todo el sabor de la naranja.', 'Bolhas com todo o sabor da laranja.'],
  },
];

const DESSERTS: SeededProduct[] = [
  {
    id: BROWNIE_ID,
    name: 'Brownie',
    price: 3,
    dropdown_text: ['Porción', 'Fatia'],
    not_in_stores: [COUNTER_STORE_ID],
    calories: 380,
    drawing: 'dessert',
    description: [
      'Chocolate intenso y nueces, tibio y con helado de vainilla.',
      'Chocolate intenso e nozes, morno e com gelado de baunilha.',
    ],
  },
  {
    id: 231,
    name: ['Galleta Gigante', 'Bolacha Gigante'],
    price: 4,
    calories: 190,
    portions: 6,
    drawing: 'dessert-cookie',
    description: [
      'Recién salida del horno, con trozos de chocolate. Para compartir, o no.',
      'Acabada de sair do forno, com pedaços de chocolate. Para partilhar, ou não.',
    ],
  },
  {
    id: 232,
    name: ['Rollos de Canela', 'Rolos de Canela'],
    price: 3.5,
    calories: 160,
    portions: 4,
    drawing: 'dessert-cinnamon',
    description: ['Esponjosos, con canela y glaseado de vainilla.', 'Fofos, com canela e cobertura de baunilha.'],
  },
  {
    id: 233,
    name: ['Tarta de Queso', 'Cheesecake'],
    price: 4,
    calories: 340,
    drawing: 'dessert-cheesecake',
    description: [
      'Cremosa, sobre base de galleta y con frutos rojos.',
      'Cremoso, com base de bolacha e frutos vermelhos.',
    ],
  },
  {
    id: 234,
    name: ['Helado', 'Gelado'],
    price: 3,
    variants: [
      ['150 ml', 0],
      ['500 ml', 3],
    ],
    calories: 210,
    drawing: 'dessert-icecream',
    description: [
      'Vainilla, chocolate y frambuesa en un mismo vaso.',
      'Baunilha, chocolate e framboesa no mesmo copo.',
    ],
  },
];

const EXTRAS: SeededProduct[] = [
  {
    id: 240,
    name: ['Salsa Barbacoa', 'Molho Barbecue'],
    category: 'sauce',
    price: 0.5,
    calories: 45,
    drawing: 'dip-barbecue',
    description: ['Dulce y ahumada.', 'Doce e fumado.'],
  },
  {
    id: 241,
    name: ['Salsa Picante', 'Molho Picante'],
    category: 'sauce',
    price: 0.5,
    food_type: ['hot'],
    calories: 20,
    drawing: 'dip-chilli',
    description: ['Pica de verdad.', 'Pica a sério.'],
  },
  {
    id: GARLIC_SAUCE_ID,
    name: ['Salsa de Ajo', 'Molho de Alho'],
    price: 0.5,
    garlic_sauce: true,
    calories: 130,
    drawing: 'dip-garlic',
    description: ['La razón por la que nadie deja los bordes.', 'A razão pela qual ninguém deixa o rebordo.'],
  },
  {
    id: 243,
    name: ['Dip de Queso', 'Dip de Queijo'],
    price: 1,
    calories: 110,
    drawing: 'dip-cheese',
    description: ['Queso fundido para untar.', 'Queijo derretido para molhar.'],
  },
  {
    id: 244,
    name: 'Pesto',
    price: 1,
    food_type: ['vegetarian'],
    calories: 120,
    drawing: 'dip-pesto',
    description: ['Albahaca, piñones y aceite de oliva.', 'Manjericão, pinhões e azeite.'],
  },
];

export const complements = (code: CountryCode): SeededProduct[] =>
  Object.entries({side: sides(code), drink: DRINKS, dessert: DESSERTS, extra: EXTRAS}).flatMap(([category, products]) =>
    products.map(product => ({category, ...product})),
  );
