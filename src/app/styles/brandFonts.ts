import icons from '../../../assets/icons/icons.ttf';

import {bold, condensed, regular} from './fontFiles';
import {BOLD, faceName, fontMaker, type FontWeight, FORNO_SANS, ICONS, MEDIUM_CONDENSED, REGULAR} from './fonts';

const face = (weight: FontWeight, file: number) => ({
  family: faceName(FORNO_SANS, weight),
  weight: String(fontMaker({weight}).fontWeight),
  file,
});

/** The font files under the names that the font styles ask for. */
export const brandFonts = [
  face(REGULAR, regular),
  face(MEDIUM_CONDENSED, condensed),
  face(BOLD, bold),
  {family: ICONS, weight: '400', file: icons},
];
