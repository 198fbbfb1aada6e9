import type {Address} from '@/utils/addresses';

import {type FormEvent, formReducer, openForm} from './form';

const place: Address = {address: 'Central 742', latitude: 1, longitude: 2, region: '', commune: '', googlePlaceId: 'p'};
const incompleteHome: Address = {id: 1, kind: 'home', textAddress: 'Central', latitude: 1, longitude: 2};

const after = (...events: FormEvent[]) => events.reduce(formReducer, openForm({}));

it.each([
  ['a place from the search completes it', {address: place}, 'home'],
  ['a recent address leaves it alone', {address: place, from: 'suggestions'}, undefined],
  ['another saved address leaves it alone', {address: {...place, kind: 'work'}, from: 'suggestions'}, undefined],
] as const)('after an incomplete saved address, %s', (_name, next, kind) => {
  const picked: FormEvent = {type: 'chosen', address: incompleteHome, from: 'suggestions'};

  expect(after(picked).displayList).toBe(true);
  expect(after(picked, {type: 'typed', text: ''}, {type: 'chosen', ...next}).currentKind).toBe(kind);
});

it.each([
  ['the text is edited', {type: 'typed', text: 'Central 74'}, 'typing'],
  ['the text is emptied', {type: 'typed', text: ''}, 'suggestions'],
  ['an address without a position is picked', {type: 'chosen', address: {textAddress: 'Otra 1'}}, 'typing'],
] as const)('no longer offers the stores of an address when %s', (_name, event, mode) => {
  expect(after({type: 'chosen', address: place}, event).mode).toBe(mode);
});
