import {brandFonts} from './brandFonts';
import {FORNO_SANS, ICONS} from './fonts';

// The font's own metrics leave an input too little room below the baseline, so browsers clip the tail of a "g".
// The same amount is added above, so that no other text moves.
const ROOM_FOR_TAILS = {ascentOverride: '100%', descentOverride: '27%'};

/**
 * Has the browser fetch the brand's fonts during start-up. It shows the system font until they arrive, so nothing
 * waits. Declaring the weights stops it from synthesising bold on a face that is already bold.
 */
export const loadFonts = async (): Promise<void> => {
  if (typeof FontFace === 'undefined') return;

  for (const {family, weight, file} of brandFonts) {
    // In a browser, importing an asset gives its URL.
    const source = `url(${JSON.stringify(file)})`;
    // A fallback font would render an icon as an empty box.
    const display = family === ICONS ? 'block' : 'swap';
    const room = family === FORNO_SANS && ROOM_FOR_TAILS;
    const face = new FontFace(family, source, {weight, display, ...room});
    document.fonts.add(face);
    void face.load().catch(() => undefined);
  }
};
