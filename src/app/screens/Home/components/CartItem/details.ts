import {strings as menuStrings} from '@/app/screens/Home/screens/Menu/texts';
import {strings} from '@/config/texts/home';
import type {CartItem} from '@/store/cart/types';
import {flattenMenu} from '@/store/menu/lookups';
import type {MenuItem} from '@/store/menu/types';
import type {IngredientChange} from '@/store/pizza/types';
import {capitalize} from '@/utils/format';
import {
  getPizzaVariantText,
  isByHalvesCategory,
  isComplement,
  isComplementVariant,
  isMakeYourPizzaCategory,
} from '@/utils/products';

/** A line of the cart or of an order, or a product of a combo. */
export interface DetailedItem extends Pick<
  CartItem,
  | 'name'
  | 'menuableType'
  | 'category'
  | 'crust'
  | 'size'
  | 'side'
  | 'ingredients'
  | 'halves'
  | 'groupProducts'
  | 'isGiftCard'
> {
  description?: string | null;
  variantName?: string | null;
}

const PREPOSITION = {add: strings.ADD, remove: strings.REMOVE};

export const SIDES = {LEFT: 'left', RIGHT: 'right', WHOLE: 'whole'} as const;

export const isCustomCategory = (category?: string): boolean =>
  isMakeYourPizzaCategory(category) || isByHalvesCategory(category);

/** Which parts of its detail a line shows. */
export const useItemDetail = (
  description: string | null | undefined,
  {name, halves, category, groupProducts, isGiftCard, menuableType}: DetailedItem,
  {showCustomIngredients = false, withItemTitle = false} = {},
) => {
  const isCustomPizza =
    name?.toLowerCase() === menuStrings.CREATE_YOUR_PIZZA().toLowerCase() || !!halves || isCustomCategory(category);
  const showDetail = !!groupProducts || isCustomPizza;
  return {
    isCustomPizza,
    showDetail,
    showItemDescription: !!description && !showDetail,
    showItemDetail: !isGiftCard && !groupProducts && !isComplement(menuableType),
    showItemTitle: withItemTitle || (!isComplementVariant(menuableType) && !showCustomIngredients),
  };
};

interface ItemName extends DetailedItem {
  isCombo?: boolean;
  isActiveOrder?: boolean;
}

export const getItemName = ({name, crust, size, menuableType, description, isCombo, isActiveOrder}: ItemName) => {
  if (isActiveOrder) return description?.split('.')[0] ?? '';
  if (isComplement(menuableType) || isComplementVariant(menuableType)) return name ?? '';
  return [isCombo && name, getPizzaVariantText(crust), getPizzaVariantText(size)].filter(Boolean).join(', ');
};

type Amount = Partial<Pick<IngredientChange, 'name' | 'quantity'>>;

/** An ingredient as a part of a sentence, with its separator: `ingredients.map(getCustomIngredients)`. */
export const getCustomIngredients = ({name, quantity = 1}: Amount, index: number, list: readonly unknown[]): string => {
  const text = index === 0 ? capitalize(name ?? '') : (name ?? '').toLowerCase();
  return `${text}${quantity > 1 ? ` x${quantity}` : ''}${index < list.length - 1 ? ', ' : ''}`;
};

/** Whether the name already reads as a change, like "Sin queso". A removed "Bacon" still needs its "sin". */
const holdsPreposition = (name: string, action: IngredientChange['action']) =>
  action === 'remove'
    ? name.split(/\s+/).includes(PREPOSITION.remove())
    : name.includes(PREPOSITION.add()) || name.includes(PREPOSITION.remove());

/** The same with "con" or "sin" in front: `ingredients.map(getIngredientName)`. */
export const getIngredientName = (
  {name, quantity, action}: Amount & Pick<IngredientChange, 'action'>,
  index: number,
  list: readonly unknown[],
): string => {
  const lowerName = (name ?? '').toLowerCase();
  const text = holdsPreposition(lowerName, action) ? lowerName : `${PREPOSITION[action]()} ${lowerName}`;
  return getCustomIngredients({name: text, quantity}, index, list);
};

type Half = {name?: string; ingredients?: readonly IngredientChange[] | null} | null;

const isAmong = (list: readonly IngredientChange[], {id, quantity, action}: IngredientChange) =>
  list.some(other => other.id === id && other.quantity === quantity && other.action === action);

/** Sorts the halves' specialties and ingredients into what both share and what only one half has. */
export const getPizzaByHalves = (halves: {left?: Half; right?: Half}) => {
  const left = halves.left?.ingredients ?? [];
  const right = halves.right?.ingredients ?? [];
  const isOnePizza = halves.left?.name === halves.right?.name;
  return {
    whole: {
      key: SIDES.WHOLE,
      name: isOnePizza ? halves.left?.name : undefined,
      sideIngredients: left.filter(ingredient => isAmong(right, ingredient)),
    },
    left: {
      key: SIDES.LEFT,
      name: isOnePizza ? undefined : halves.left?.name,
      sideIngredients: left.filter(ingredient => !isAmong(right, ingredient)),
    },
    right: {
      key: SIDES.RIGHT,
      name: isOnePizza ? undefined : halves.right?.name,
      sideIngredients: right.filter(ingredient => !isAmong(left, ingredient)),
    },
  };
};

/** The ingredients of a custom pizza, without "con". Those taken off keep their "sin", or they would look present. */
export const listCustomIngredients = (ingredients: readonly IngredientChange[]): string =>
  ingredients
    .map((ingredient, index) =>
      (ingredient.action === 'remove' ? getIngredientName : getCustomIngredients)(ingredient, index, ingredients),
    )
    .join('');

/** What the menu calls the line's product. */
export const getMenuItemData = (
  {menuableType, menuableId}: Pick<CartItem, 'menuableType' | 'menuableId'>,
  menuList: readonly MenuItem[],
) => {
  const {id, name, productName, crust, size} =
    flattenMenu(menuList)[`${menuableType}${menuableId}`]?.data.menuable ?? {};
  const variantName = productName && isComplementVariant(menuableType) ? name : null;
  return {key: id, name: productName || name, variantName, crust, size};
};
