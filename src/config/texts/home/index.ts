import {BUILD_COUNTRY} from '../../country';
import {buildConstants, buildTranslations, joinTables} from '../table';

import {baseStrings} from './baseStrings';
import {errorMessages} from './errorMessages';
import {freePizzaStrings} from './freePizzaStrings';

const texts = joinTables(baseStrings, errorMessages, freePizzaStrings);

export default buildTranslations(texts, 'home');
export const strings = buildConstants(texts, 'home', BUILD_COUNTRY);
