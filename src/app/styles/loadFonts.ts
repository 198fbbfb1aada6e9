import {Asset} from 'expo-asset';

import {brandFonts} from './brandFonts';
import {FORNO_SANS, ICONS} from './fonts';

// By its own measures the face leaves an input too little room below the line, and a browser cuts the tail of a "g" off.
// There is as much more above, so that no other text moves.
const ROOM_FOR_TAILS = {ascentOverride: '100%', descentOverride: '27%'};

/**
 * Tells the browser where the brand's fonts lie. It fetches each when a text first needs it and shows the system's font
 * until then, so nothing waits. Naming the weights keeps it from thickening a face that is bold already.
 */
export const loadFonts = async (): Promise<void> => {
  if (typeof FontFace === 'undefined') return;

  for (const {family, weight, file} of brandFonts) {
    const source = `url(${JSON.stringify(Asset.fromModule(file).uri)})`;
    // Another font would draw an icon as an empty box.
    const display = family === ICONS ? 'block' : 'swap';
    const room = family === FORNO_SANS && ROOM_FOR_TAILS;
    document.fonts.add(new FontFace(family, source, {weight, display, ...room}));
  }
};
