export {changeColorOpacity, colors, type ColorName} from './colors';
export {buildColorStyles, buildCustomStyles, buildFontStyles, getCustomStyles} from './customStyles';
export * from './fonts';
export {OPACITIES} from './opacities';
export {moderateScale, scale, verticalScale} from './scale';
export {spacingTokens} from './spacing';
export {textStyles} from './textStyles';
export {MAX_FONT_SIZE_MULTIPLIER} from './textTokens';
export {typography, type ScaleFontName} from './typography';
