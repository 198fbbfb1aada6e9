import type {RootState} from '../types';

import {npsNotificationSelector} from './selectors';
import type {Notification} from './types';

const url = 'https://example.test/nps/1';

it.each<[Partial<Notification>[], string | undefined]>([
  [[{url}], url],
  [[{url: '', data: {url}}], url],
  [[{data: {aps: {url}}}], url],
  [[{type: 'nps', url: 'https://example.test/NPS'}], undefined],
  [[{url}, {type: 'tracking'}], undefined],
  [[], undefined],
])('finds the survey among the opened notifications %j', (readNotifications, expected) => {
  expect(npsNotificationSelector({pushNotifications: {readNotifications}} as RootState).url).toBe(expected);
});
