import type {Text} from './texts';

export interface Banner {
  id: number;
  active: boolean;
  /** Seconds. */
  duration: number;
  target: {offerId: number} | {menuableId: number};
  hasVideo?: boolean;
  title: Text;
  subtitle: Text;
  theme: 'basil' | 'sauce' | 'cheese';
  drawing: string;
}

export const BANNERS: Banner[] = [
  {
    id: 701,
    active: true,
    duration: 5,
    target: {menuableId: 1101},
    theme: 'basil',
    drawing: 'pizza-pepperoni',
    title: 'Pepperoni',
    subtitle: ['De borde a borde', 'De ponta a ponta'],
  },
  {
    id: 702,
    active: true,
    duration: 8,
    target: {offerId: 501},
    theme: 'sauce',
    drawing: 'pizza-mushroom-pepper-olive_drink',
    title: 'Combo Duo',
    subtitle: ['Tu pizza y tu bebida, por menos', 'A tua pizza e a tua bebida, por menos'],
  },
  {
    id: 703,
    active: true,
    duration: 3,
    target: {menuableId: 210},
    hasVideo: true,
    theme: 'basil',
    drawing: 'side',
    title: 'Palitos',
    subtitle: ['Recién salidos del horno', 'Acabados de sair do forno'],
  },
  {
    id: 704,
    active: false,
    duration: 5,
    target: {menuableId: 1401},
    theme: 'sauce',
    drawing: 'pizza-ham-onion-jalapeno',
    title: ['Diabla', 'Diabólica'],
    subtitle: ['¿Te atreves?', 'Atreves-te?'],
  },
  {
    id: 705,
    active: true,
    duration: 6,
    target: {offerId: 509},
    theme: 'cheese',
    drawing: 'pizza-tomato-mozzarella-basil_dessert-cheesecake',
    title: ['Final Dulce', 'Final Doce'],
    subtitle: ['Siempre queda sitio para el postre', 'Há sempre espaço para a sobremesa'],
  },
];
