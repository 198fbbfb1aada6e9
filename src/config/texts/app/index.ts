import {BUILD_COUNTRY} from '../../country';
import {buildConstants, buildTranslations, joinTables} from '../table';

import {cartReminderStrings} from './cartReminderStrings';
import {categoryStrings} from './categoryStrings';
import {commonStrings} from './commonStrings';
import {dayStrings} from './dayStrings';
import {pizzaSizeStrings} from './pizzaSizeStrings';
import {rateAppStrings} from './rateAppStrings';
import {routeTitles} from './routeTitles';
import {validationStrings} from './validationStrings';

const texts = joinTables(
  routeTitles,
  validationStrings,
  pizzaSizeStrings,
  categoryStrings,
  commonStrings,
  dayStrings,
  cartReminderStrings,
  rateAppStrings,
);

export default buildTranslations(texts, 'app');
export const strings = buildConstants(texts, 'app', BUILD_COUNTRY);
