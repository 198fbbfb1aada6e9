import {Asset} from 'expo-asset';

import {brandFonts} from './brandFonts';
import {ICONS} from './fonts';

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
    document.fonts.add(new FontFace(family, source, {weight, display}));
  }
};
