import type {MenuItem} from '@/store/menu/types';
import type {Half} from '@/store/pizza/compositions';
import {getVariantForBase} from '@/store/pizza/lookups';
import type {Composition} from '@/store/pizza/types';
import {isMakeYourPizzaCategory, isRealPizza} from '@/utils/products';

/** A pizza that can fill a half. */
export interface Specialty {
  /** Of the product. */
  id: number;
  name?: string;
  description?: string;
  category?: string;
}

type Base = Pick<Composition, 'size' | 'crust' | 'leftHalfId' | 'rightHalfId'>;

const isMakeYourPizza = ({category}: Specialty) => isMakeYourPizzaCategory(category);

/** The choices for one half, with the pizza that customers compose first, and the one that the half now holds. */
export const getSpecialties = (menuList: readonly MenuItem[], base: Base, side: Half) => {
  const ownId = base[`${side}HalfId`];
  const otherId = side === 'left' ? base.rightHalfId : base.leftHalfId;

  const isOffered = ({menuable: {id, category, unavailableForHalves}, ingredientsDisabled}: MenuItem) => {
    if (!isMakeYourPizzaCategory(category) && !isRealPizza(category)) return false;
    // A cart line can hold a pizza that couldn't be chosen now. The selector must still name what is ordered.
    if (id === ownId) return true;
    return !unavailableForHalves && !ingredientsDisabled && (isMakeYourPizzaCategory(category) || id !== otherId);
  };

  const pizzas = menuList.filter(isOffered).flatMap((item): Specialty[] => {
    const {name, description, category} = item.menuable;
    const id = getVariantForBase(item, base)?.menuable?.productId;
    return id ? [{id, name, description, category}] : [];
  });

  return {
    pizzasForHalves: [...pizzas.filter(isMakeYourPizza), ...pizzas.filter(pizza => !isMakeYourPizza(pizza))],
    selectedHalfPizza: pizzas.find(({id}) => id === ownId) ?? pizzas.find(isMakeYourPizza),
  };
};
