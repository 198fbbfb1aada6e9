import type {DrawingComponent} from '@/app/components/Drawing';
import type {PizzaSide} from '@/store/pizza/types';
import {sides} from '@/utils/products';
import CircleFull from '@drawings/circle_full.svg';
import CircleFullDouble from '@drawings/circle_full_x2.svg';
import CircleHalf1 from '@drawings/circle_half_1.svg';
import CircleHalf1Double from '@drawings/circle_half_1_x2.svg';
import CircleHalf2 from '@drawings/circle_half_2.svg';
import CircleHalf2Double from '@drawings/circle_half_2_x2.svg';

import type {CheckboxItem} from '../selection';

import {strings} from './texts';

export const OPTIONS = [
  {title: strings.HALF(1), side: sides.LEFT},
  {title: strings.ALL(), side: sides.ALL},
  {title: strings.HALF(2), side: sides.RIGHT},
];
export const DOUBLE_OPTION = {title: 'x2'};

const icons: Record<PizzaSide, [single: DrawingComponent, double: DrawingComponent]> = {
  all: [CircleFull, CircleFullDouble],
  left: [CircleHalf1, CircleHalf1Double],
  right: [CircleHalf2, CircleHalf2Double],
};

export const getCheckboxSideIcon = (side: PizzaSide, isDouble = false) => icons[side][isDouble ? 1 : 0];

/** The icon's accessible name. */
export const getCheckboxSideName = (side: PizzaSide, isDouble: boolean) => {
  const name = OPTIONS.find(option => option.side === side)?.title;
  return isDouble ? `${name} ${DOUBLE_OPTION.title}` : name;
};

/** The sides that can't be chosen in a list for the given one. */
export const getDisabledTooltipOptions = (side: PizzaSide) => Object.values(sides).filter(other => other !== side);

/** Chooses a single portion on the list's side. What is chosen already keeps its own side and portion. */
export const assignDefaultValue = <Item extends CheckboxItem>(
  side: PizzaSide | undefined,
  item: Item,
  onPress: (entry: Item) => void,
) => onPress({side: side ?? sides.ALL, quantity: 1, ...item});
