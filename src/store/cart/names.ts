import {getPizzaVariantText, ingredientOrder} from '@/utils/products';

import type {StepSelection} from '../offer/types';
import type {Composition, PizzaSide} from '../pizza/types';

import {strings} from './texts';

interface Pizza {
  /** A key, or the choice of a pizza being built. */
  size?: Composition['size'] | string;
  crust?: Composition['crust'] | string;
  ingredients?: Composition['ingredients'];
}

const OFFER_PRODUCT_SEPARATOR = '\n\n';

const getKey = (choice: Pizza['size']) => (typeof choice === 'string' ? choice : choice?.[0]?.option);

/** A pizza's description: its size and crust, the ingredients of the whole pizza, then those of each half. */
export const buildVariantName = ({size, crust, ingredients}: Pizza): string => {
  const ordered = ingredientOrder.flatMap(category => ingredients?.[category] ?? []);
  const list = (side: PizzaSide) =>
    ordered
      .filter(ingredient => ingredient.side === side)
      .map(({name, quantity = 1}) => (quantity > 1 ? `${name} x2` : name))
      .join(', ');
  const left = list('left');
  const right = list('right');

  const base = [getKey(size), getKey(crust)];

  return [
    base.every(Boolean) && base.map(getPizzaVariantText).join(', '),
    list('all'),
    left && `${strings.HALF_ONE()}: ${left}`,
    right && `${strings.HALF_TWO()}: ${right}`,
  ]
    .filter(Boolean)
    .join('.\n');
};

export const buildOfferProductName = ({menuable, name, variantName, side}: Partial<StepSelection>): string =>
  `${menuable?.name || name || ''} ${menuable?.variantName || variantName || side?.name || ''}`;

/** A pizza among the products of an offer: its name, then its description. */
const buildOfferPizzaName = ({name, size, crust}: StepSelection): string =>
  [name, buildVariantName({size, crust})].filter(Boolean).join(' ');

/** An offer's description: one paragraph for each product. A pizza that wasn't built gives its size and crust. */
export const buildOfferName = (groupProducts?: readonly StepSelection[] | null): string | undefined =>
  groupProducts
    ?.map(product => {
      if (product.menuableType !== 'PizzaVariant') return buildOfferProductName(product);
      return product.summary ?? buildOfferPizzaName(product);
    })
    .join(OFFER_PRODUCT_SEPARATOR);
