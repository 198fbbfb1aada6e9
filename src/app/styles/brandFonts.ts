import {Asap_400Regular as regular} from '@expo-google-fonts/asap/400Regular';
import {Asap_700Bold as bold} from '@expo-google-fonts/asap/700Bold';
import {CabinCondensed_600SemiBold as condensed} from '@expo-google-fonts/cabin-condensed/600SemiBold';

import icons from '../../../assets/icons/icons.ttf';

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
