import type {Product} from '@/store/menu/types';
import type {PizzaItem} from '@/store/nav/params';
import type {PizzaVariant} from '@/store/pizza/types';

/** With what the sheet shows above the choices. */
export interface SheetPizzaItem extends PizzaItem {
  menuable?: PizzaItem['menuable'] & Partial<Pick<Product, 'foodType' | 'pictures'>>;
  variants?: PizzaVariant[] | null;
}
