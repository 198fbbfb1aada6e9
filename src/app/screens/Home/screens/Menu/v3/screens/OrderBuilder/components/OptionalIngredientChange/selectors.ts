import {halfIdKeys} from '@/store/pizza/compositions';
import {isHalfPizza} from '@/store/pizza/ingredients';
import {getBasePizzaById} from '@/store/pizza/lookups';
import type {PizzaSide} from '@/store/pizza/types';
import type {RootState} from '@/store/types';

import {strings} from '../../../../../components/CustomPizza/texts';

/** Both halves can lack the same ingredient, so each is named with its number. */
export const pizzaNameSelector = (
  {menu, pizza}: RootState,
  {compositionId, side}: {compositionId: number; side: PizzaSide},
): string | undefined => {
  const composition = pizza.compositions[compositionId];
  if (!isHalfPizza(side)) return composition?.name;
  const half = getBasePizzaById(menu.menuList, composition?.[halfIdKeys[side]] ?? composition?.id);
  return `${strings.HALF(side === 'left' ? 1 : 2)}: ${half?.menuable.name}`;
};
