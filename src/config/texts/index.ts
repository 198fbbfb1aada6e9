export {buildConstants, buildTranslations} from './table';
export type {TextFunction, TextValue} from './strings';
export {hasText, replaceTranslations, t} from './translator';
export {BUILD_COUNTRY} from '../country';
