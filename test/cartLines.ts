import type {CartItem} from '@/store/cart/types';
import type {IngredientChange, PizzaHalf} from '@/store/pizza/types';

// Lines as the app builds them. The ids are those of the sandbox's menu.

export const [PEPPERONI, HAM, MUSHROOM, ONION] = [811, 812, 821, 822];

export const added = (id: number, quantity = 1): IngredientChange => ({id, name: `#${id}`, action: 'add', quantity});
export const removed = (id: number): IngredientChange => ({...added(id), action: 'remove'});

export const product = (menuableId: number, details?: CartItem): CartItem => ({
  menuableId,
  menuableType: 'Complement',
  quantity: 1,
  ...details,
});

export const pizza = (menuableId: number, details?: CartItem) =>
  product(menuableId, {menuableType: 'PizzaVariant', ...details});

const half = (menuableId: number, ingredients: IngredientChange[]): PizzaHalf => ({
  menuableId,
  menuableType: 'PizzaVariant',
  ingredients,
});

export const halves = (left: IngredientChange[], right: IngredientChange[] = []) => ({
  halves: {left: half(1101, left), right: half(1101, right)},
});

export const offer = (offerId: number, ...products: CartItem[]): CartItem => ({
  offerId,
  offerType: 'Combo',
  quantity: 1,
  groupProducts: products.map(({menuableId = 0, menuableType = 'Complement', description, ...rest}, index) => ({
    description: description ?? undefined,
    ...rest,
    menuableId,
    menuableType,
    offerGroupId: offerId * 10 + index + 1,
  })),
});

export const giftCard = (giftCardId: number, amount = 20): CartItem => ({
  isGiftCard: true,
  giftCardId,
  amount,
  name: 'Gift Card',
  buyer: {name: 'Ana', email: 'ana@sandbox.test'},
  receiver: {name: 'Bea', email: 'bea@sandbox.test'},
  message: '¡Felicidades!',
});
