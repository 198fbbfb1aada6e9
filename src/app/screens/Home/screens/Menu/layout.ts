import {WINDOW_WIDTH} from '@/config/device';

/** The height of the section tabs. */
export const PRODUCT_HEADER_HEIGHT = 62;

/** Keeps a section's last row clear of the floating button. */
export const LIST_END_SPACE = 120;

/** The width of a banner. */
export const CARD_WIDTH = WINDOW_WIDTH;
export const BANNER_ASPECT_RATIO = 5 / 6;
export const LIST_DESACELERATION = 0.2;
