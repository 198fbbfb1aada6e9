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

/** Those of the pizzas that come in this size and crust, with the one that customers compose first. */
export const toSpecialties = (items: readonly MenuItem[], base: Pick<Base, 'size' | 'crust'>): Specialty[] => {
  const pizzas = items.flatMap((item): Specialty[] => {
    const {name, description, category} = item.menuable;
    const id = getVariantForBase(item, base)?.menuable?.productId;
    return id ? [{id, name, description, category}] : [];
  });
  return [...pizzas.filter(isMakeYourPizza), ...pizzas.filter(pizza => !isMakeYourPizza(pizza))];
};

export const getSelectedSpecialty = <Pizza extends Specialty>(pizzas: readonly Pizza[], id?: number | null) =>
  pizzas.find(pizza => pizza.id === id) ?? pizzas.find(isMakeYourPizza);

/** The choices for one half, and the one that the half now holds. */
export const getSpecialties = (menuList: readonly MenuItem[], base: Base, side: Half) => {
  const ownId = base[`${side}HalfId`];
  const otherId = side === 'left' ? base.rightHalfId : base.leftHalfId;

  const isOffered = ({menuable: {id, category, unavailableForHalves}, ingredientsDisabled}: MenuItem) => {
    if (!isMakeYourPizzaCategory(category) && !isRealPizza(category)) return false;
    // A cart line can hold a pizza that couldn't be chosen now. The selector must still name what is ordered.
    if (id === ownId) return true;
    return !unavailableForHalves && !ingredientsDisabled && (isMakeYourPizzaCategory(category) || id !== otherId);
  };

  const pizzasForHalves = toSpecialties(menuList.filter(isOffered), base);
  return {pizzasForHalves, selectedHalfPizza: getSelectedSpecialty(pizzasForHalves, ownId)};
};
