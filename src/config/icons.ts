import glyphs from '../../assets/icons/glyphs.json';

/** The icons of the app's own font, with their places in it. */
export {glyphs};
export type IconName = keyof typeof glyphs;
