import type {DrawingComponent} from '@/app/components/Drawing';
import {IS_SMALL_DEVICE} from '@/config/device';
import type {Ingredient, PizzaSide} from '@/store/pizza/types';
import All from '@drawings/size_option_all.svg';
import LeftHalf from '@drawings/size_option_left.svg';
import RightHalf from '@drawings/size_option_right.svg';

import {strings} from './texts';

export type Portion = Pick<Ingredient, 'side' | 'quantity'>;

export interface PortionOption {
  title: string;
  side: PizzaSide;
  quantity: number;
  icon: DrawingComponent;
}

export const BADGE_SIZE = IS_SMALL_DEVICE ? 26 : 33;
export const QUANTITY_VALUES = {one: '1', double: 'x2'} as const;
export const INGREDIENT_QUANTITY = {one: 1, two: 2} as const;
export const TOOLTIP_DIRECTIONS = {LEFT: 'left', RIGHT: 'right'} as const;

const {one, two} = INGREDIENT_QUANTITY;

export const OPTIONS: readonly PortionOption[] = [
  {title: strings.HALF(1), side: 'left', quantity: one, icon: LeftHalf},
  {title: strings.ALL(), side: 'all', quantity: one, icon: All},
  {title: strings.HALF(2), side: 'right', quantity: one, icon: RightHalf},
  {title: strings.DOUBLE(), side: 'all', quantity: two, icon: All},
];

export const findOption = ({side, quantity}: Portion) =>
  OPTIONS.find(option => option.side === side && option.quantity === quantity);
