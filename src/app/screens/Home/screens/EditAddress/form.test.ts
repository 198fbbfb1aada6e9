import type {Address} from '@/utils/addresses';

import {type FormEvent, formReducer, openForm} from './form';

const place: Address = {address: 'Central 742', latitude: 1, longitude: 2, region: '', commune: '', googlePlaceId: 'p'};
const incompleteHome: Address = {id: 1, kind: 'home', textAddress: 'Central', latitude: 1, longitude: 2};

const after = (...events: FormEvent[]) => events.reduce(formReducer, openForm({}));

it.each([
  ['a place for its text completes it', 'Central 7', 'home'],
  ['one that is chosen after emptying the field leaves it alone', '', undefined],
])('after an incomplete saved address, %s', (_name, text, kind) => {
  const picked: FormEvent = {type: 'chosen', address: incompleteHome};

  expect(after(picked).displayList).toBe(true);
  expect(after(picked, {type: 'typed', text}, {type: 'chosen', address: place}).currentKind).toBe(kind);
});

it.each([
  ['the text is edited', {type: 'typed', text: 'Central 74'}, 'typing'],
  ['the text is emptied', {type: 'typed', text: ''}, 'suggestions'],
  ['an address without a position is picked', {type: 'chosen', address: {textAddress: 'Otra 1'}}, 'typing'],
] as const)('no longer offers the stores of an address when %s', (_name, event, mode) => {
  expect(after({type: 'chosen', address: place}, event).mode).toBe(mode);
});
