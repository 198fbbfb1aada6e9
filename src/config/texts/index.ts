export {buildConstants, buildTranslations, joinTables, type Texts, type TextTable} from './table';
export type {Strings, TextFunction, TextValue} from './strings';
export {hasText, replaceTranslations, t} from './translator';
export {BUILD_COUNTRY} from '../country';
