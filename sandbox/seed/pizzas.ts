import type {Product} from '../menu/types';

import type {Text} from './texts';

export interface SeededProduct extends Partial<Omit<Product, 'name' | 'description' | 'dropdown_text' | 'variants'>> {
  id: number;
  name: Text;
  description: Text;
  /** In the country's money unit. */
  price: number;
  dropdown_text?: Text;
  /** Name and surcharge of each variant of a complement. */
  variants?: [name: Text, surcharge: number][];
  /** A pizza that only comes medium with the traditional crust. */
  hasOneVariant?: boolean;
}

/** Recipes leave out the base sauce and cheese, which every pizza has. */
export const PIZZAS: SeededProduct[] = [
  {
    id: 100,
    name: ['Arma tu Pizza', 'Cria a tua Pizza'],
    category: 'byop',
    price: 8,
    free_extras: 2,
    calories: 190,
    drawing: 'pizza',
    description: [
      'Tú eliges la masa, la salsa y lo que va encima. Los dos primeros ingredientes van por nuestra cuenta.',
      'Escolhes a massa, o molho e o que vai por cima. Os dois primeiros ingredientes são por nossa conta.',
    ],
  },
  {
    id: 101,
    name: ['Mitades', 'Metades'],
    category: 'by_halves',
    price: 8,
    drawing: 'pizza-pepperoni--mushroom-pepper-olive',
    description: [
      'Dos especialidades en una sola pizza, para no tener que elegir.',
      'Duas especialidades numa só pizza, para não teres de escolher.',
    ],
  },
  {
    id: 110,
    name: 'Pepperoni',
    category: 'specialty',
    price: 10,
    recipe: [811],
    calories: 265,
    description: [
      'Pepperoni de borde a borde, dorado al horno sobre mozzarella fundida.',
      'Pepperoni de ponta a ponta, tostado no forno sobre mozzarella derretida.',
    ],
  },
  {
    id: 120,
    name: 'Vegetariana',
    category: 'specialty',
    price: 10,
    recipe: [821, 823, 825],
    food_type: ['vegetarian'],
    calories: 205,
    description: [
      'Champiñones frescos, pimiento crujiente y aceitunas negras.',
      'Cogumelos frescos, pimento crocante e azeitonas pretas.',
    ],
  },
  {
    id: 130,
    name: ['Cuatro Quesos', 'Quatro Queijos'],
    category: 'premium',
    price: 12,
    recipe: [831, 832],
    food_type: ['vegetarian'],
    unpermitted_modify_cheese: true,
    calories: 290,
    description: [
      'Nuestra mezcla de quesos, con doble mozzarella y el carácter del queso azul.',
      'A nossa mistura de queijos, com dupla mozzarella e o carácter do queijo azul.',
    ],
  },
  {
    id: 140,
    name: ['Diabla', 'Diabólica'],
    price: 11,
    recipe: [812, 822, 826],
    missing_ingredients: [822],
    unavailable_for_halves: true,
    food_type: ['hot'],
    calories: 245,
    description: [
      'Jamón, cebolla morada y jalapeños sin piedad. Ten una bebida cerca.',
      'Fiambre, cebola roxa e jalapeños sem piedade. Tem uma bebida por perto.',
    ],
  },
  {
    id: 150,
    name: ['Clásica', 'Clássica'],
    price: 9,
    recipe: [812, 821],
    hasOneVariant: true,
    calories: 230,
    description: ['Jamón y champiñones, como toda la vida.', 'Fiambre e cogumelos, como sempre foi.'],
  },
  {
    id: 160,
    name: ['Margarita', 'Margherita'],
    price: 9,
    recipe: [824, 832, 827],
    food_type: ['vegetarian'],
    calories: 210,
    description: [
      'Tomate en rodajas, mozzarella fresca y albahaca recién cortada.',
      'Tomate às rodelas, mozzarella fresca e manjericão acabado de cortar.',
    ],
  },
  {
    id: 161,
    name: ['Pollo Barbacoa', 'Frango Barbecue'],
    category: 'specialty',
    price: 11.5,
    recipe: [814, 813, 822],
    food_type: ['mild'],
    loyalty_multiplier: 2,
    calories: 275,
    description: [
      'Pollo a la parrilla con un toque ahumado, tocino crujiente y cebolla morada.',
      'Frango grelhado com um toque fumado, bacon estaladiço e cebola roxa.',
    ],
  },
  {
    id: 162,
    name: ['Hawaiana', 'Havaiana'],
    price: 10,
    recipe: [812, 842],
    calories: 235,
    description: [
      'Jamón y piña caramelizada en el horno. Sí, con piña.',
      'Fiambre e ananás caramelizado no forno. Sim, com ananás.',
    ],
  },
  {
    id: 163,
    name: ['Todas las Carnes', 'Todas as Carnes'],
    category: 'premium',
    price: 13.5,
    recipe: [811, 812, 813, 841],
    calories: 330,
    grams: 125,
    description: [
      'Pepperoni, jamón, tocino y carne mechada. Para el hambre de verdad.',
      'Pepperoni, fiambre, bacon e carne desfiada. Para a fome a sério.',
    ],
  },
  {
    id: 164,
    name: 'Mexicana',
    category: 'specialty',
    price: 12,
    recipe: [841, 828, 826, 824],
    food_type: ['spicy'],
    calories: 270,
    description: [
      'Carne mechada, maíz dulce, tomate y el punto justo de jalapeño.',
      'Carne desfiada, milho doce, tomate e o toque certo de jalapeño.',
    ],
  },
  {
    id: 165,
    name: ['De la Huerta', 'Da Horta'],
    category: 'specialty',
    price: 10.5,
    recipe: [824, 823, 828, 822, 827],
    food_type: ['vegetarian'],
    calories: 185,
    description: [
      'Tomate, pimiento, maíz, cebolla y albahaca: media huerta en cada trozo.',
      'Tomate, pimento, milho, cebola e manjericão: meia horta em cada fatia.',
    ],
  },
  {
    id: 166,
    name: 'Carbonara',
    category: 'premium',
    price: 12.5,
    recipe: [813, 821, 822],
    calories: 305,
    description: [
      'Cremosa, con tocino dorado, champiñones y cebolla suave.',
      'Cremosa, com bacon dourado, cogumelos e cebola suave.',
    ],
  },
  {
    id: 167,
    name: 'Suprema',
    category: 'premium',
    price: 13,
    recipe: [811, 823, 821, 825, 812],
    calories: 295,
    grams: 125,
    description: [
      'Pepperoni, jamón, champiñones, pimiento y aceitunas. La que lo tiene todo.',
      'Pepperoni, fiambre, cogumelos, pimento e azeitonas. A que tem tudo.',
    ],
  },
  {
    id: 168,
    name: 'Pepperoni Picante',
    category: 'specialty',
    price: 11,
    recipe: [811, 826],
    food_type: ['spicy'],
    calories: 270,
    description: ['La favorita de la casa, despertada con jalapeños.', 'A favorita da casa, espevitada com jalapeños.'],
  },
];
