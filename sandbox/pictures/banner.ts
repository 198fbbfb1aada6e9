import {readFileSync} from 'node:fs';

import type {CountryCode} from '../countries';
import type {Banner} from '../seed/banners';
import {translate} from '../seed/texts';

import {arrange, scatter, type Frame} from './draw';
import {svg} from './pizza';

const THEMES: Record<Banner['theme'], {ground: string; disc: string; ink: string}> = {
  basil: {ground: '#2d5d2a', disc: '#307E45', ink: '#fff0d2'},
  sauce: {ground: '#710500', disc: '#8d3733', ink: '#fff0d2'},
  cheese: {ground: '#ffdf9e', disc: '#fff0d2', ink: '#710500'},
};

const FRAME: Frame = {
  width: 500,
  height: 600,
  pizza: [0.5, 0.64, 0.64],
  layouts: [
    [[0.5, 0.63, 0.54]],
    [
      [0.42, 0.61, 0.58],
      [0.77, 0.77, 0.37],
    ],
  ],
};

const GARNISH: [number, number][] = [
  [42, 214],
  [456, 206],
  [40, 548],
  [474, 290],
  [104, 578],
];

const FONTS = {
  condensed: 'cabin-condensed/600SemiBold/CabinCondensed_600SemiBold.ttf',
  regular: 'asap/400Regular/Asap_400Regular.ttf',
};

// An image can't use the page's fonts, so it brings its own.
const fontFaces = Object.entries(FONTS)
  .map(([name, file]) => {
    const data = readFileSync(require.resolve(`@expo-google-fonts/${file}`), 'base64');
    return `@font-face{font-family:${name};src:url(data:font/ttf;base64,${data})}`;
  })
  .join('');

const text = (words: string, y: number, size: number, font: string) =>
  `<text x="250" y="${y}" font-size="${size}" font-family="${font}">${words}</text>`;

/** Banners come with their words in the image, as a marketing team would upload them. */
export const drawBanner = (code: CountryCode, {theme, drawing, title, subtitle}: Banner) => {
  const {ground, disc, ink} = THEMES[theme];
  return svg(
    '0 0 500 600',
    `<style>${fontFaces}</style><rect width="500" height="600" fill="${ground}"/><circle cx="250" cy="420" r="250" fill="${disc}"/>` +
      scatter(['tomato', 'mushroom', 'pepper'], GARNISH, 3) +
      arrange(FRAME, drawing) +
      `<g fill="${ink}" text-anchor="middle">` +
      text(translate(code, title).toUpperCase(), 96, 74, 'condensed') +
      text(translate(code, subtitle), 136, 26, 'regular') +
      '</g>',
  );
};
