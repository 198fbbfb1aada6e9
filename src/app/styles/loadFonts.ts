import {brandFonts} from './brandFonts';
import {FORNO_SANS, ICONS} from './fonts';

// By its own measures the face leaves an input too little room below the line, and a browser cuts the tail of a "g" off.
// There is as much more above, so that no other text moves.
const ROOM_FOR_TAILS = {ascentOverride: '100%', descentOverride: '27%'};

/**
 * Has the browser fetch the brand's fonts while the app starts. It shows the system's font until they come, so nothing
 * waits. Naming the weights keeps it from thickening a face that is bold already.
 */
export const loadFonts = async (): Promise<void> => {
  if (typeof FontFace === 'undefined') return;

  for (const {family, weight, file} of brandFonts) {
    // In a browser the module of a file is its address.
    const source = `url(${JSON.stringify(file)})`;
    // Another font would draw an icon as an empty box.
    const display = family === ICONS ? 'block' : 'swap';
    const room = family === FORNO_SANS && ROOM_FOR_TAILS;
    const face = new FontFace(family, source, {weight, display, ...room});
    document.fonts.add(face);
    void face.load().catch(() => undefined);
  }
};
