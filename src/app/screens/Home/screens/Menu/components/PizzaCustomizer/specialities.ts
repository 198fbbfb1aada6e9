import type {MenuItem} from '@/store/menu/types';
import type {OfferProduct} from '@/store/offer/types';
import {getVariantForBase} from '@/store/pizza/lookups';
import type {Composition} from '@/store/pizza/types';
import {formatMoney} from '@/utils/format';
import {isByHalvesCategory, isMakeYourPizzaCategory, productTypes} from '@/utils/products';

export interface Speciality {
  /** Of the product. */
  id: number;
  name?: string;
  category?: string;
  delta?: number | null;
}

const isMakeYourPizza = ({category}: Speciality) => isMakeYourPizzaCategory(category);

/** Each pizza of an offer's step once, at its lowest surcharge, cheapest first. */
export const getOfferSpecialities = (products: readonly OfferProduct[]): Speciality[] =>
  [...products]
    .sort((one, other) => (one.delta ?? 0) - (other.delta ?? 0))
    .flatMap(({delta, menuable: {productId: id, name, category}}) =>
      id && !isByHalvesCategory(category) ? {id, name, category, delta} : [],
    )
    .filter(({id}, index, all) => all.findIndex(other => other.id === id) === index);

/**
 * The menu's pizzas that can fill a half in this size and crust, with the one that customers compose first. A cart line
 * can hold a pizza, `ownId`, that couldn't be chosen now: the selector must still name what is ordered.
 */
export const getHalfSpecialities = (
  menuList: readonly MenuItem[],
  base: Pick<Composition, 'size' | 'crust'>,
  ownId?: number | null,
): Speciality[] => {
  const pizzas = menuList.flatMap((item): Speciality[] => {
    const {name, category, unavailableForHalves} = item.menuable;
    if (item.menuableType !== productTypes.PIZZA || isByHalvesCategory(category)) return [];
    const id = getVariantForBase(item, base)?.menuable?.productId;
    return id && (!unavailableForHalves || id === ownId) ? [{id, name, category}] : [];
  });
  return [...pizzas.filter(isMakeYourPizza), ...pizzas.filter(pizza => !isMakeYourPizza(pizza))];
};

export const getSelectedSpeciality = (specialities: readonly Speciality[], id?: number | null) =>
  specialities.find(speciality => speciality.id === id) ?? specialities.find(isMakeYourPizza);

export const getSpecialityLabel = ({name = '', delta}: Speciality) =>
  delta ? `${name}   |   +  ${formatMoney(delta)}` : name;
