import {camelKeys} from '@/utils/keys';
import {isPizza} from '@/utils/products';

import type {CartItem} from '../cart/types';
import {findEntryOfLine} from '../menu/lookups';
import type {Thunk} from '../types';

import {type BuiltPizza, readChanges} from './compositions';
import {addSideToIngredients, findById} from './ingredients';
import {findUnanswered} from './missingIngredients';
import {getPizza} from './service';
import type {Ingredient, PizzaHalf, PizzaSide, Recipe} from './types';

type Sold = Pick<PizzaHalf, 'menuableId'> & Pick<CartItem, 'menuableType'>;

/** What the line's pizzas lack, because the store has run out of it since they were chosen. A failed load finds nothing. */
export const findMissingInLine =
  (line: CartItem): Thunk<Promise<Ingredient[]>> =>
  async (_dispatch, getState) => {
    const {delivery, menu, pizza} = getState();

    const getRecipe = async (sold: Sold, side: PizzaSide): Promise<Ingredient[]> => {
      const id = findEntryOfLine(sold, menu.menuList)?.menuableId;
      const response = id ? await getPizza({id, storeId: delivery.selectedStore?.id}) : undefined;
      const recipe = response?.ok ? response.data?.ingredients : undefined;
      return addSideToIngredients(camelKeys(recipe ?? []), side);
    };

    const findInPizza = async (built: BuiltPizza & Sold & Pick<CartItem, 'category'>) => {
      const {halves, category} = built;
      const recipes: Recipe = halves
        ? {left: await getRecipe(halves.left, 'left'), right: await getRecipe(halves.right, 'right')}
        : {all: await getRecipe(built, 'all')};
      return findUnanswered({...readChanges(built, recipes, pizza.ingredients, category), defaultIngredients: recipes});
    };

    const pizzas = (line.groupProducts ?? [line]).filter(({menuableType}) => isPizza(menuableType));
    const missing = (await Promise.all(pizzas.map(findInPizza))).flat();
    return missing.filter((ingredient, index) => findById(missing, ingredient.id) === missing[index]);
  };
