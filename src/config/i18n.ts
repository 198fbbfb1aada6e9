import {mergeObjects} from '@/utils/records';

import {BUILD_COUNTRY} from './country';
import app from './texts/app';
import home from './texts/home';
import {addTexts, t} from './texts/translator';

// Importing this module at start-up loads the shared texts, which may be looked up by key. Every other table is loaded
// when its `strings` are first read.
addTexts(mergeObjects([home, app].map(table => table[BUILD_COUNTRY])));

export const i18n = {locale: BUILD_COUNTRY, t};
