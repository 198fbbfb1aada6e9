import {WINDOW_WIDTH} from '@/config/device';

/** The height of the section tabs. */
export const PRODUCT_HEADER_HEIGHT = 62;

/** The space left above an item that the list scrolls to. */
export const SCROLL_OFFSET = 10;
export const SCROLL_DURATION = 1000;

/** The width of a banner. */
export const CARD_WIDTH = WINDOW_WIDTH;
export const BANNER_ASPECT_RATIO = 5 / 6;
export const LIST_DESACELERATION = 0.2;
