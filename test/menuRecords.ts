import type {MenuItem, MenuVariant, Product} from '../src/store/menu/types';
import type {Promotion} from '../src/store/offer/types';

/** A menu entry that sells the product with this id. Entries have numbers of their own. */
export const menuItem = (menuableId: number, menuable: Product, more: Partial<MenuItem> = {}): MenuItem => ({
  id: 1000 + menuableId,
  menuableId,
  menuableType: 'Complement',
  price: 1500,
  menuable: {id: menuableId, name: `Producto ${menuableId}`, ...menuable},
  ...more,
});

export const menuVariant = (menuableId: number, price: number, menuable: Product = {}): MenuVariant => ({
  id: 2000 + menuableId,
  name: menuable.name,
  menuableId,
  menuableType: menuable.size ? 'PizzaVariant' : 'ComplementVariant',
  price,
  priceCurrency: 'CLP',
  menuable,
});

export const promotion = (id: number, more: Partial<Promotion> = {}): Promotion => ({
  id,
  name: `Promo ${id}`,
  description: '',
  offerType: 'Offer',
  ...more,
});
