import {ApiError} from '../errors';
import type {Article, Menu} from '../menu/Menu';
import type {Offer} from '../menu/types';
import {round} from '../money';
import {seedSizesAndCrusts} from '../seed/menu';

import type {IngredientChange, Item} from './cart';

type Allowance = Pick<Offer, 'free_extras'> & Partial<Pick<Offer, 'limit_free_extras_by_category'>>;

export const notSold = (id: unknown) => new ApiError(1011, {message: {items: [{menuable_id: id}]}});

export const requireArticle = (menu: Menu, id: number | undefined) => {
  const article = menu.find(id);
  if (!article) throw notSold(id);
  return article;
};

/** The pizzas on the two halves, the dearer one first; empty for any other item. */
export const halvesOf = (menu: Menu, {halves}: Item) =>
  (halves ? [halves.left, halves.right] : [])
    .map(half => requireArticle(menu, half.menuable_id))
    .sort((one, other) => other.price - one.price);

const toPortions = (changes: IngredientChange[] | undefined, share: number) =>
  (changes ?? [])
    .filter(change => change.action !== 'remove' && !change.free_ingredient)
    .map(({id, quantity = 1}) => ({id, portions: quantity * share}));

const priceExtras = ({country}: Menu, item: Item, size: string, allowance: Allowance) => {
  const prices: Record<'normal' | 'premium', Record<string, number>> = seedSizesAndCrusts(
    country.code,
  ).ingredient_prices;
  const freeByCategory = {...allowance.limit_free_extras_by_category};
  let free = allowance.free_extras;
  let total = 0;

  for (const {id, portions} of [
    ...toPortions(item.ingredients, 1),
    ...toPortions(item.halves?.left.ingredients, 0.5),
    ...toPortions(item.halves?.right.ingredients, 0.5),
  ]) {
    const ingredient = country.state.ingredients[id];
    if (!ingredient) throw notSold(item.menuable_id);
    const {category, base, price_modifier: isCharged} = ingredient;
    if (base || !isCharged) continue;

    const isPremium = category === 'premium';
    const limit = freeByCategory[category] ?? Infinity;
    const freePortions = isPremium ? 0 : Math.min(portions, free, limit);
    free -= freePortions;
    freeByCategory[category] = limit - freePortions;
    total += (portions - freePortions) * (prices[isPremium ? 'premium' : 'normal'][size] ?? 0);
  }
  return round(country.values, total);
};

/** One unit of a product. Within an offer, the offer's free extras replace those of a build-your-own pizza. */
export const priceProduct = (menu: Menu, item: Item, offer?: Offer) => {
  const article = requireArticle(menu, item.menuable_id);
  if (item.side) requireArticle(menu, item.side.menuable_id);
  const [dearer = article, cheaper = dearer] = halvesOf(menu, item);

  // One pizza with a topping on one side also arrives as two halves, and keeps its free extras.
  const pizza = dearer.product === cheaper.product ? dearer.product : article.product;
  const allowance = offer && pizza.category === 'byop' ? offer : pizza;
  const extras = priceExtras(menu, item, dearer.variant?.size ?? '', allowance);
  return {article, base: dearer.price, extras, price: round(menu.country.values, dearer.price + extras)};
};

export const describeArticle = ({menuable_id, menuable_type, product, variant}: Article) => ({
  menuable_id,
  menuable_type,
  product_menuable_id: product.id,
  name: product.name,
  variant_name: variant?.name ?? '',
  description: product.description,
  category: product.category,
  size: variant?.size ?? null,
  crust: variant?.crust ?? null,
});
