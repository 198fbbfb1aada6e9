import {strings} from '@/app/screens/Home/screens/Menu/components/CustomPizza/texts';

import {ingredientCategories, OPTIONAL, PIZZA_OPTIONS, REQUIRED} from './constants';

const titles: Partial<Record<string, () => string>> = {
  [ingredientCategories.MEAT]: strings.MEATS,
  [ingredientCategories.VEGETABLE]: strings.VEGETABLES,
  [ingredientCategories.EXTRA_CHEESE]: strings.SPECIAL_CHEESES,
  [ingredientCategories.EXTRA_SAUCE]: strings.SAUCE_QUANTITY,
  [ingredientCategories.BASE_SAUCE]: strings.BASE_SAUCE,
  [ingredientCategories.BASE_CHEESE]: strings.BASE_CHEESE,
  [ingredientCategories.PREMIUM]: strings.PREMIUM,
  [ingredientCategories.SHOT]: strings.SHOT,
  [ingredientCategories.NOT_INGREDIENT]: strings.NOT_INGREDIENT,
};

/** The heading of an ingredient category. */
export const getCategoryTitle = (category = ''): string | undefined => titles[category]?.();

export const categoryTag = (category = ''): typeof REQUIRED | typeof OPTIONAL | false => {
  if (PIZZA_OPTIONS[category]) return REQUIRED;
  return category === ingredientCategories.NOT_INGREDIENT && OPTIONAL;
};
