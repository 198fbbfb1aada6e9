import {colors} from '@/app/styles';
import type {DrawingComponent} from '@/utils/models';
import Hot from '@drawings/ic_hot.svg';
import Mild from '@drawings/ic_mild.svg';
import Spicy from '@drawings/ic_spicy.svg';
import Vegan from '@drawings/ic_vegan.svg';
import Vegetarian from '@drawings/ic_vegetarian.svg';

import {strings} from '../NutritionalBadge/texts';

export const BADGE_ICON_SIZE = 15;

/** By the values of a product's `foodType`. The back end may send others. */
export const TAGS: Partial<Record<string, {Icon: DrawingComponent; text: () => string; color: string}>> = {
  mild: {Icon: Mild, text: () => strings.MILD(), color: colors.warning700},
  spicy: {Icon: Spicy, text: () => strings.SPICY(), color: colors.error400},
  hot: {Icon: Hot, text: () => strings.HOT(), color: colors.error700},
  vegetarian: {Icon: Vegetarian, text: () => strings.VEGETARIAN(), color: colors.success700},
  vegan: {Icon: Vegan, text: () => strings.VEGAN(), color: colors.success500},
};

export const badgeTypeIcon = (tag: string) => TAGS[tag]?.Icon;
export const badgeTypeText = (tag: string) => TAGS[tag]?.text() ?? '';
export const nutritionalBadgeTextColor = (tag: string) => TAGS[tag]?.color ?? colors.grey300;
