import {mergeObjects} from '@/utils/records';

import {BUILD_COUNTRY} from './country';
import app from './texts/app';
import home from './texts/home';
import {textTableRegistry} from './texts/registry';
import {loadTexts, t} from './texts/translator';

const tables = [home, app, ...Object.values(textTableRegistry)];

// Importing this module at start-up loads the texts. The other countries' texts are never built.
loadTexts(mergeObjects(tables.map(table => table[BUILD_COUNTRY])));

export const i18n = {locale: BUILD_COUNTRY, t};
