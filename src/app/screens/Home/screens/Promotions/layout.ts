import {IS_SMALL_DEVICE, isAndroid, WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';

/** What the add button needs for its title and a price. */
const MIN_ITEM_WIDTH = 260;

export const ITEM_WIDTH = Math.min(Math.max(Math.round(WINDOW_HEIGHT * 0.33), MIN_ITEM_WIDTH), WINDOW_WIDTH);
/** A card's part of the window's height. */
export const CARD_PART = isAndroid && IS_SMALL_DEVICE ? 0.68 : 0.7;
