import {normalizeNotification} from './normalisers';

it.each([
  [{alert: {APNS_SANDBOX: '{"aps":{"alert":"Hola"}}'}}, {alert: 'Hola'}],
  [{message: {APNS_SANDBOX: '{"aps":{"message":"Hola"}}'}}, {message: 'Hola'}],
  [{message: {APNS_SANDBOX: 'Hola'}}, {message: {APNS_SANDBOX: 'Hola'}}],
  [{message: {APNS_SANDBOX: '{}'}}, {message: {APNS_SANDBOX: '{}'}}],
  [{message: {APNS_SANDBOX: ''}}, {message: {APNS_SANDBOX: ''}}],
  [
    {data: {type: 'marketing', id: 'one', aps: {type: 'tracking'}}},
    {data: {type: 'tracking', id: 'one', aps: {type: 'tracking'}}},
  ],
])("reads %j as an iPhone's", (raw, expected) => {
  expect(normalizeNotification(raw)).toEqual(expected);
});
