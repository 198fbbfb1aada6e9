import {IS_SMALL_DEVICE, isAndroid, WINDOW_HEIGHT, WINDOW_WIDTH} from '@/config/device';

export const SLIDER_WIDTH = WINDOW_WIDTH;
export const ITEM_WIDTH = Math.min(Math.round(WINDOW_HEIGHT * 0.33), SLIDER_WIDTH);
export const CARD_HEIGHT = WINDOW_HEIGHT * (isAndroid && IS_SMALL_DEVICE ? 0.68 : 0.7);
