import {verticalScale} from '@/app/styles';

/** Of the image that shrinks away while the content scrolls. */
export const headerSizes = {MAX_HEIGHT: verticalScale(225), MIN_HEIGHT: 0};

/** How far the content scrolls until the image is gone. */
export const SCROLL_DISTANCE = headerSizes.MAX_HEIGHT - headerSizes.MIN_HEIGHT;
