import glyphs from '../../assets/icons/glyphs.json';

/** The icons of the app's icon font, with their code points. */
export {glyphs};
export type IconName = keyof typeof glyphs;
