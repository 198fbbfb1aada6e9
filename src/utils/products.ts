import {hasText, t} from '@/config/texts';
import {strings} from '@/config/texts/app';

import {firstToUpper} from './format';

/** The values that travel in `category` and name the sections of the menu. "offer" and "promotions" are both in use. */
export const productCategories = {
  PIZZA: 'pizza',
  DESSERT: 'dessert',
  SIDE: 'side',
  DRINK: 'drink',
  EXTRA: 'extra',
  SAUCE: 'sauce',
  OFFERS: 'offers',
  COMBO: 'combo',
  PROMOTION: 'promotions',
  OFFER: 'offer',
  BYOP: 'byop',
  BY_HALVES: 'by_halves',
} as const;

/** What an image is for. */
export const imageCategories = {
  ICON: 'icon',
  PHOTO: 'photo',
  DELIVERY_PHOTO: 'delivery_photo',
  PHOTO_APP: 'photo_app',
  DELIVERY_PHOTO_APP: 'delivery_photo_app',
  PIZZA_EDIT: 'pizza_edit',
} as const;

export const sizeImage = {LARGE: 'large', MEDIUM: 'medium', SMALL: 'small', EXTRA_LARGE: 'extra_large'} as const;

/** The sides of a pizza. The first half is the left one. */
export const sides = {LEFT: 'left', RIGHT: 'right', ALL: 'all'} as const;

const categoryTitles = {
  pizza: strings.PIZZA_CATEGORY,
  dessert: strings.DESSERT_CATEGORY,
  drink: strings.DRINK_CATEGORY,
  side: strings.SIDE_CATEGORY,
  extra: strings.EXTRA_CATEGORY,
  offer: strings.OFFER_CATEGORY,
  sauce: strings.SAUCE_CATEGORY,
  byop: strings.BYOP_CATEGORY,
  by_halves: strings.BY_HALVES_CATEGORY,
};

export const getCategoryTitle = (category: string): string | undefined =>
  categoryTitles[category as keyof typeof categoryTitles]?.();

export const concatenateCategoriesWithSeparator = (categories: readonly string[], separator: string): string =>
  categories.map(category => firstToUpper(getCategoryTitle(category) ?? '')).join(separator);

/** The name of a size or crust, such as "extra_large"; empty when neither the app nor the back end has one. */
export const getPizzaVariantText = (key: unknown): string =>
  typeof key === 'string' && hasText(`app:${key}`) ? t(`app:${key}`) : '';

interface Named {
  dropdownText?: string | null;
  name?: string | null;
  title?: string | null;
}

/** What a product or one of its variants is called in a list of choices. */
export const getVariantName = (
  item?: Named | null,
  variant?: {variantName?: string | null} | null,
): string | undefined => variant?.variantName || item?.dropdownText || item?.name || item?.title || undefined;
