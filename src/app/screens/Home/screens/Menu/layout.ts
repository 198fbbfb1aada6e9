import type {MenuSection} from '@/store/menu/types';

import {strings} from './texts';

/** The height of the section tabs. */
export const PRODUCT_HEADER_HEIGHT = 62;

export const BANNER_ASPECT_RATIO = 5 / 6;
export const LIST_DESACELERATION = 0.2;

export const FORNO_POINTS_KEY = 'forno-points';

/** The loyalty programme's section, which the menu doesn't list. */
export const MENU_FORNO_POINTS: MenuSection = {
  title: strings.FORNO_POINTS(''),
  identifier: FORNO_POINTS_KEY,
  data: [[]],
};
