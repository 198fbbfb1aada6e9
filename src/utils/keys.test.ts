/*
 * Checks the conversion of names between camelCase and snake_case, first for single strings and
 * then for the keys of nested data.
 */
import {camelCase, camelKeys, snakeCase, snakeKeys} from './keys';

// Without a third value, snakeCase has to return the text unchanged. "urlWEBPay" takes two steps:
// "url_WEBPay", then "url_WEB_Pay" before lowercasing.
it.each([
  ['menuable_id', 'menuableId', 'menuable_id'],
  ['show_dispatch_track_with_external_delivery', 'showDispatchTrackWithExternalDelivery', undefined],
  ['menuableId', 'menuableId', 'menuable_id'],
  ['line_1', 'line1', 'line_1'],
  ['_id', '_id', '_id'],
  ['a_b_c', 'aBC', 'a_b_c'],
  ['DispatchTrack', 'DispatchTrack', 'dispatch_track'],
  ['Dispatch Track', 'Dispatch Track', 'dispatch_track'],
  ['urlWEBPay', 'urlWEBPay', 'url_web_pay'],
])('converts "%s" to "%s" and "%s"', (text, camel, snake = text) => {
  expect(camelCase(text)).toBe(camel);
  expect(snakeCase(text)).toBe(snake);
});

it('renames keys at every depth and leaves the values alone', () => {
  const date = new Date(0);
  const record = {store_id: 1, opening_hours: [{from_time: 'at_noon', last_day: date}, 'some_text'], next_page: null};

  const camel = camelKeys(record);

  expect(camel).toStrictEqual({
    storeId: 1,
    openingHours: [{fromTime: 'at_noon', lastDay: date}, 'some_text'],
    nextPage: null,
  });
  // The round trip works because no key here has a digit after an underscore: "line_1" becomes
  // "line1", which snakeCase leaves alone.
  expect(snakeKeys(camel)).toStrictEqual(record);
});

it('keeps the later of two keys that become one', () => {
  expect(camelKeys({storeId: 1, store_id: 2})).toEqual({storeId: 2});
  expect(snakeKeys({store_id: 1, storeId: 2})).toEqual({store_id: 2});
});

it('is safe from prototype pollution', () => {
  // JSON.parse creates "__proto__" as an ordinary own key, whereas an object literal would set the
  // prototype.
  const converted = camelKeys(JSON.parse('{"__proto__": {"is_admin": true}, "user_id": 7}'));

  expect(Object.assign({}, converted)).toStrictEqual({userId: 7});
  // This read also goes through the prototype, which the copy above leaves out.
  expect(converted.isAdmin).toBeUndefined();
});
