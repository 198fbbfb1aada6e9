import {buildValue} from '@/config/build';

import type {RootState} from '../types';

import {npsNotificationSelector} from './selectors';
import type {Notification} from './types';

const surveys = buildValue('SURVEY_URLS');
const url = `${surveys}/nps/1`;

it.each<[Partial<Notification>[], string | undefined]>([
  [[{url}], url],
  [[{url: '', data: {url}}], url],
  [[{data: {aps: {url}}}], url],
  [[{type: 'nps', url: `${surveys}/NPS`}], undefined],
  [[{url: `https://example.test/?${url}`}], undefined],
  [[{url}, {type: 'tracking'}], undefined],
  [[], undefined],
])('finds the survey among the opened notifications %j', (readNotifications, expected) => {
  expect(npsNotificationSelector({pushNotifications: {readNotifications}} as RootState).url).toBe(expected);
});
