import {loadFonts} from '@/app/styles/loadFonts';

/** A phone doesn't re-render a text when its font arrives, so the first screen waits for this. The wait is bounded. */
export const fontsLoaded = loadFonts();
