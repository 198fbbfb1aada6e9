import type {SavedAddress} from '@/store/auth/types';

import {type SavedAddressForm, canSave, toForm} from './form';

const saved: SavedAddress = {
  id: 1,
  kind: 'home',
  textAddress: 'Central 742',
  latitude: 1,
  longitude: 2,
  dispatchNote: null,
};
const picked = {input: 'Norte 100', place: {address: 'Norte 100', hasStreetNumber: true}};

it.each<[string, Partial<SavedAddressForm>, boolean]>([
  ['nothing has changed', {}, false],
  ['the note was typed and removed again', {dispatchNote: ''}, false],
  ['the note has changed', {dispatchNote: 'Timbre 2'}, true],
  ['the kind has changed', {kind: 'other'}, true],
  ['another place was picked', picked, true],
  ['the place has no street number', {...picked, place: {...picked.place, hasStreetNumber: false}}, false],
  ['there is no kind', {...picked, kind: undefined}, false],
  ['the search was emptied', {input: '', place: null, kind: 'other'}, false],
  ['another address was only typed', {input: 'Norte 100', dispatchNote: 'Timbre 2'}, false],
])('tells whether it can be saved when %s', (_case, changes, expected) => {
  expect(canSave({...toForm(saved), ...changes}, saved)).toBe(expected);
});
