import {strings} from '@/app/screens/Home/screens/Cart/texts';
import {getPizzaVariantText, ingredientOrder} from '@/utils/products';

import type {StepSelection} from '../offer/types';
import type {Composition, PizzaSide} from '../pizza/types';

import type {Compositions} from './types';

interface Pizza {
  size?: string;
  crust?: string;
  ingredients?: Composition['ingredients'];
}

const OFFER_PRODUCT_SEPARATOR = '\n\n';

/** The key of the chosen size or crust. */
export const getChosenOption = (choice: Composition['size'] | string): string | undefined =>
  typeof choice === 'string' ? choice : choice?.[0]?.option;

/** A pizza's description: its size and crust, the ingredients of the whole pizza, then those of each half. */
export const buildVariantName = ({size, crust, ingredients}: Pizza, separator = '.\n'): string => {
  const ordered = ingredientOrder.flatMap(category => ingredients?.[category] ?? []);
  const list = (side: PizzaSide) =>
    ordered
      .filter(ingredient => ingredient.side === side)
      .map(({name, quantity = 1}) => (quantity > 1 ? `${name} x2` : name))
      .join(', ');
  const left = list('left');
  const right = list('right');

  return [
    size && crust && `${getPizzaVariantText(size)}, ${getPizzaVariantText(crust)}`,
    list('all'),
    left && `${strings.HALF_ONE()}: ${left}`,
    right && `${strings.HALF_TWO()}: ${right}`,
  ]
    .filter(Boolean)
    .join(separator);
};

export const buildOfferProductName = ({menuable, name, variantName, side}: Partial<StepSelection>): string =>
  `${menuable?.name || name || ''} ${menuable?.variantName || variantName || side?.name || ''}`;

/** A pizza among the products of an offer: its name, then its description. */
export const buildOfferPizzaName = ({name, size, crust, ingredients}: NonNullable<Compositions[number]> = {}): string =>
  [name, buildVariantName({size: getChosenOption(size), crust: getChosenOption(crust), ingredients})]
    .filter(Boolean)
    .join(' ');

/** An offer's description: one paragraph for each product. A pizza without a composition gives its size and crust. */
export const buildOfferName = (groupProducts: readonly StepSelection[], compositions: Compositions): string =>
  groupProducts
    .map(product => {
      if (product.menuableType !== 'PizzaVariant') return buildOfferProductName(product);
      const pizza = compositions[product.offerGroupId] ?? {size: product.size, crust: product.crust};
      return product.summary ?? buildOfferPizzaName({name: product.name, ...pizza});
    })
    .join(OFFER_PRODUCT_SEPARATOR);

/** The description of an offer that the back end put together. */
export const buildOptimizedOfferName = (groupProducts?: readonly StepSelection[] | null): string | undefined =>
  groupProducts ? buildOfferName(groupProducts, {}) : undefined;
