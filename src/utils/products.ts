import {isPortugal, isSpain} from '@/config/country';
import {hasText, t} from '@/config/texts';
import {strings} from '@/config/texts/app';

import {firstToUpper} from './format';

export const sizes = {
  PERSONAL: 'personal',
  INDIVIDUAL: 'individual',
  REGULAR: 'regular',
  MEDIUM: 'medium',
  FAMILY: 'family',
  EXTRA_LARGE: 'extra_large',
} as const;

export const crusts = {
  TRADITIONAL: 'traditional',
  THIN: 'thin',
  STUFFED: 'stuffed',
  PARMESAN: 'parmesan',
  PHILADELPHIA: 'philadelphia',
  ORIGINAL: 'original',
  CAULIFLOWER: 'cauliflower',
  PARMESAN_BASE: 'parmesan_base',
  PEPPERONI: 'pepperoni',
  BRIE: 'brie',
} as const;

/** The values of `menuableType`. */
export const productTypes = {
  PIZZA: 'Pizza',
  PIZZA_VARIANT: 'PizzaVariant',
  COMPLEMENT: 'Complement',
  COMPLEMENT_VARIANT: 'ComplementVariant',
  OFFER: 'Offer',
} as const;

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

export const pizzaCategories = {
  PIZZA: 'pizza',
  MAKE_YOUR_PIZZA: 'byop',
  BY_HALVES: 'by_halves',
  PREMIUM: 'premium',
  SPECIALTY: 'specialty',
} as const;

/** The categories that have a section in the menu, in the order of those sections. */
export const categoriesOrder = ['pizza', 'side', 'drink', 'dessert', 'extra'] as const;

export const screensCategories = {HOME: 'home'} as const;

export const offerTypes = {PROMOTION: 'Offer', COMBO: 'Combo', RULE: 'Rule'} as const;

/** An optional step of an offer has this in place of a category. */
export const offerSteps = {OPTIONAL_STEP: 'optionalStep'} as const;

/** The categories of ingredients, in display order. */
export const ingredientOrder = [
  'base_sauce',
  'extra_sauce',
  'base_cheese',
  'meat',
  'vegetable',
  'extra_cheese',
  'premium',
  'shots',
  'not_ingredient',
] as const;

export const upsellingKeys = {SIZE: 'size', CRUST: 'crust'} as const;

/** How many of a promotion's variants are offered as choices. */
export const MAX_NUM_OFFER_VARIANTS = 3;

const getPreSelectedSauce = () => {
  if (isSpain) return 'Salsa Tomate';
  return isPortugal ? 'Molho Tomate' : undefined;
};

/** The exact name of the base sauce that the pizza builder starts with. */
export const preSelectedSauce = getPreSelectedSauce();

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

const isOneOf =
  (...values: string[]) =>
  (value?: string | null): boolean =>
    values.includes(value ?? '');

/** A pizza with a recipe, unlike those that the customer composes. */
export const isRealPizza = isOneOf(pizzaCategories.PIZZA, pizzaCategories.PREMIUM, pizzaCategories.SPECIALTY);
export const isPizzaCategory = isOneOf(pizzaCategories.PIZZA);
export const isMakeYourPizzaCategory = isOneOf(pizzaCategories.MAKE_YOUR_PIZZA);
export const isByHalvesCategory = isOneOf(pizzaCategories.BY_HALVES);
export const isHomeCategory = isOneOf(screensCategories.HOME);
export const isPizza = isOneOf(productTypes.PIZZA, productTypes.PIZZA_VARIANT);
export const isComplement = isOneOf(productTypes.COMPLEMENT);
export const isComplementVariant = isOneOf(productTypes.COMPLEMENT_VARIANT);
export const isVariant = isOneOf(productTypes.PIZZA_VARIANT, productTypes.COMPLEMENT_VARIANT);
export const isOffer = isOneOf(offerTypes.PROMOTION, offerTypes.COMBO);

/** Whether the product is a side that comes with a choice of sauce. */
export const requiresSauce = (menuable?: {sideCategory?: string | null} | null): boolean =>
  menuable?.sideCategory === productCategories.SAUCE;

/** Every category with a section in the menu has one. */
type TextsByCategory = Partial<Record<string, () => string>> & Record<(typeof categoriesOrder)[number], () => string>;

const categoryTitles: TextsByCategory = {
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

type PizzaCategory = (typeof pizzaCategories)[keyof typeof pizzaCategories];

const forAllPizzas = (text: () => string) =>
  Object.fromEntries(Object.values(pizzaCategories).map(category => [category, text])) as Record<
    PizzaCategory,
    () => string
  >;

const stepCategoryNames: TextsByCategory = {
  ...forAllPizzas(strings.PIZZA_CATEGORY),
  dessert: strings.DESSERT_CATEGORY,
  drink: strings.DRINK_CATEGORY,
  side: strings.SIDE_CATEGORY,
  extra: strings.SIDE_CATEGORY,
  optionalStep: strings.STEP_OPTIONAL_CATEGORY,
};

const stepCategoryTitles: TextsByCategory = {
  ...forAllPizzas(strings.STEP_PIZZA_CATEGORY),
  dessert: strings.STEP_DESSERT_CATEGORY,
  drink: strings.STEP_DRINK_CATEGORY,
  side: strings.STEP_SIDE_CATEGORY,
  extra: strings.STEP_SIDE_CATEGORY,
  optionalStep: strings.STEP_OPTIONAL_CATEGORY,
};

export const getCategoryTitle = (category = ''): string | undefined => categoryTitles[category]?.();
export const getStepCategoryName = (category = ''): string | undefined => stepCategoryNames[category]?.();
export const getStepCategoryTitle = (category = ''): string | undefined => stepCategoryTitles[category]?.();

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

/** The items without those whose product is hidden. */
export const getAvailableProducts = <Item extends {menuable?: {productHide?: boolean} | null}>(
  items: readonly Item[] | Readonly<Record<string, Item>>,
): Item[] => Object.values<Item>(items).filter(({menuable}) => !menuable?.productHide);

interface Sized {
  menuable?: {size?: string; crust?: string};
}

export const findVariantBySize = <Variant extends Sized>(variants: readonly Variant[], size?: string) =>
  variants.find(({menuable}) => menuable?.size === size);

export const findVariantBySizeAndCrust = <Variant extends Sized>(
  variants: readonly Variant[],
  size?: string,
  crust?: string,
) => variants.find(({menuable}) => menuable?.size === size && menuable?.crust === crust);
