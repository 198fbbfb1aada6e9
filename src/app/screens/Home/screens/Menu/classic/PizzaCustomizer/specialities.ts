import type {MenuItem} from '@/store/menu/types';
import type {OfferProduct} from '@/store/offer/types';
import type {Composition} from '@/store/pizza/types';
import {formatMoney} from '@/utils/format';
import {isByHalvesCategory, productTypes} from '@/utils/products';

import {type Specialty, toSpecialties} from '../../components/HalfSpecialtySelector/specialties';

export interface PricedSpecialty extends Specialty {
  delta?: number | null;
}

/** Each pizza of an offer's step once, at its lowest surcharge, cheapest first. */
export const getOfferSpecialities = (products: readonly OfferProduct[]): PricedSpecialty[] =>
  [...products]
    .sort((one, other) => (one.delta ?? 0) - (other.delta ?? 0))
    .flatMap(({delta, menuable: {productId: id, name, category}}) =>
      id && !isByHalvesCategory(category) ? {id, name, category, delta} : [],
    )
    .filter(({id}, index, all) => all.findIndex(other => other.id === id) === index);

/**
 * The menu's pizzas that can fill a half in this size and crust. A cart line can hold a pizza, `ownId`, that couldn't
 * be chosen now: the selector must still name what is ordered.
 */
export const getHalfSpecialities = (
  menuList: readonly MenuItem[],
  base: Pick<Composition, 'size' | 'crust'>,
  ownId?: number | null,
): PricedSpecialty[] => {
  const isOffered = ({menuableType, menuable: {id, category, unavailableForHalves}}: MenuItem) =>
    menuableType === productTypes.PIZZA && !isByHalvesCategory(category) && (!unavailableForHalves || id === ownId);
  return toSpecialties(menuList.filter(isOffered), base);
};

export const getSpecialityLabel = ({name = '', delta}: PricedSpecialty) =>
  delta ? `${name}   |   +  ${formatMoney(delta)}` : name;
