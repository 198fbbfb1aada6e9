export {buildConstants, buildTranslations, type Texts, type TextTable} from './table';
export type {Strings, TextFunction, TextValue} from './strings';
export {replaceTranslations, t} from './translator';
export {BUILD_COUNTRY} from '../country';
