import type {Product} from '@/store/menu/types';
import type {PizzaItem} from '@/store/nav/params';
import type {PizzaSection, PizzaVariant, SectionItem} from '@/store/pizza/types';

/** With what the sheet shows above the choices. */
export interface SheetPizzaItem extends PizzaItem {
  menuable?: PizzaItem['menuable'] & Partial<Pick<Product, 'foodType' | 'pictures'>>;
  variants?: PizzaVariant[] | null;
}

export interface Topping extends SectionItem {
  /** What it adds as it is selected, or what a first portion would add. Absent while it is free. */
  price?: number;
  /** An order can't carry a double portion of it. */
  isSingleOnly: boolean;
}

export interface ToppingSection extends Pick<PizzaSection, 'category' | 'title'> {
  items: Topping[];
}
