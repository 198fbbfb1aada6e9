/*
 * Shapes products, offers and ingredients into the records that the API sends. `Menu` supplies the
 * variants and computed prices, and the `getPictures` passed in supplies the pictures, so nothing
 * here changes state. Storage details such as `drawing` are used to find pictures but are not sent
 * themselves. An offer's full record builds on its promotion record and adds the steps with their
 * choices.
 */
import {pick} from '../input';
import {round} from '../money';
import {OFFER_PICTURES, PIZZA_PICTURES, type GetPictures} from '../pictures';
import type {Ingredient} from '../records';

import type {Article, Menu, StoreOffer} from './Menu';
import type {Product, Variant} from './types';

/**
 * Product 230 becomes entry 9230 and variant 1103 entry 91103. The two kinds would clash only if a
 * product's id were 81,000 above a variant's.
 */
const ENTRY_IDS = 9000;
const VARIANT_ENTRY_IDS = 90000;

const PORTIONS: Record<string, number> = {medium: 6, family: 8, extra_large: 12};
const CRUST_WEIGHTS: Record<string, number> = {thin: 0.8, stuffed: 1.25};

/**
 * Calories and grams are per portion, so the size changes only the number of portions, while the
 * crust changes the weight. A product of 250 calories has 200 with a thin crust and 313 with a
 * stuffed one. An unlisted size or crust falls back to the product's own figures.
 */
const nutritionalInfo = ({id, calories, grams, portions}: Product, variant?: Variant) => {
  const weight = CRUST_WEIGHTS[variant?.crust ?? ''] ?? 1;
  return {
    id: variant?.id ?? id,
    calories: Math.round(calories * weight),
    grams: Math.round(grams * weight),
    portions: String(PORTIONS[variant?.size ?? ''] ?? portions),
  };
};

export const productPictures = (getPictures: GetPictures, product: Product) =>
  getPictures(product, product.type === 'Pizza' ? PIZZA_PICTURES : undefined);

/**
 * `disabled` is dropped, so an ingredient that has run out looks like any other in this record.
 */
export const ingredientRecord = (getPictures: GetPictures, {drawing, disabled, ...ingredient}: Ingredient) => ({
  ...ingredient,
  pictures: getPictures({id: ingredient.id, drawing}),
});

const variantEntry = ({product, variant, ...article}: Article, currency: string) => ({
  ...article,
  id: VARIANT_ENTRY_IDS + article.menuable_id,
  price_currency: currency,
  menuable: {
    ...pick({...variant}, ['id', 'name', 'size', 'crust', 'hidden']),
    product_id: product.id,
    product_name: product.name,
    variant_name: variant?.name,
    external_id: article.menuable_id,
    nutritional_info: nutritionalInfo(product, variant),
  },
});

/**
 * A new field of `Product` reaches the client's `menuable` only if it is listed here.
 */
const MENUABLE_KEYS = [
  'id',
  'name',
  'description',
  'category',
  'dropdown_text',
  'side_category',
  'is_alcohol',
  'product_hide',
  'unavailable_for_halves',
  'garlic_sauce',
  'food_type',
  'loyalty_multiplier',
  'free_extras',
];

export const menuEntry = (menu: Menu, getPictures: GetPictures, product: Product) => {
  const {values} = menu.country;
  // A product that was never reduced counts as its own former price, which makes its discount 0.
  const initialPrice = product.initial_price ?? product.price;
  return {
    id: ENTRY_IDS + product.id,
    menuable_id: product.id,
    menuable_type: product.type,
    price: product.price,
    initial_price: initialPrice,
    menu_discount: round(values, initialPrice - product.price),
    price_currency: values.currency,
    description: product.description,
    hidden: product.hidden,
    menuable: {
      ...pick({...product}, MENUABLE_KEYS),
      pictures: productPictures(getPictures, product),
      nutritional_info: nutritionalInfo(product),
    },
    ...(product.variants && {variants: menu.variantsOf(product).map(one => variantEntry(one, values.currency))}),
  };
};

export const promotionRecord = (menu: Menu, getPictures: GetPictures, offer: StoreOffer) => {
  // `groups` is taken out here because its choices hold whole articles; `offerRecord` puts a
  // trimmed form back.
  const {groups, drawing, not_in_stores, ...promotion} = offer;
  return {
    ...promotion,
    min_price: menu.minPrice(offer),
    price_currency: menu.country.values.currency,
    pictures: getPictures(offer, OFFER_PICTURES),
  };
};

const choiceMenuable = (getPictures: GetPictures, {menuable_id: id, product, variant}: Article) => ({
  ...pick({...product}, ['name', 'description', 'category', 'side_category', 'food_type', 'is_alcohol']),
  id,
  product_id: product.id,
  product_name: product.name,
  size: variant?.size ?? null,
  crust: variant?.crust ?? null,
  variant_name: variant?.name ?? '',
  pictures: productPictures(getPictures, product),
});

/**
 * A step has no drawing of its own and borrows that of its first choice. `article` is taken out of
 * each choice, and only selected fields of it return as `menuable`.
 */
export const offerRecord = (menu: Menu, getPictures: GetPictures, offer: StoreOffer) => ({
  ...promotionRecord(menu, getPictures, offer),
  groups: offer.groups.map(({choices, ...group}) => ({
    ...group,
    pictures: getPictures({id: group.id, drawing: choices[0]?.article.product.drawing}),
    product_offer_groups: choices.map(({article, ...choice}) => ({
      ...choice,
      offer_group_id: group.id,
      menuable_type: article.menuable_type,
      menuable: choiceMenuable(getPictures, article),
    })),
  })),
});
