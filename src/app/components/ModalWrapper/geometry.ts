import {isIos, NOTCH, WINDOW_HEIGHT} from '@/config/device';

const NOTCH_HEIGHT = 34;
const HEADER_HEIGHT = 70;

/** The gap above a card that rises over a screen. */
export const MODAL_OFFSET = 15 + (isIos && NOTCH ? NOTCH_HEIGHT : 0);
export const MODAL_HEIGHT = WINDOW_HEIGHT - MODAL_OFFSET;
export const MODAL_CONTENT_HEIGHT = MODAL_HEIGHT - HEADER_HEIGHT;
