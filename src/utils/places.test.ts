import {inCountry} from '../../test/inCountry';

import {getAddressDetails, getAddressOfPosition} from './places';

const component = (type: string, name: string) => ({long_name: name, short_name: name, types: ['political', type]});

it.each([
  [['locality', 'administrative_area_level_1'], 'locality', 'administrative_area_level_1'],
  [
    ['sublocality_level_1', 'administrative_area_level_2', 'country'],
    'sublocality_level_1',
    'administrative_area_level_2',
  ],
  [['administrative_area_level_1', 'country'], 'administrative_area_level_1', 'administrative_area_level_1'],
  [['country'], 'country', 'country'],
])('a place with %p lies in the commune %p and the region %p', (types, commune, region) => {
  const address_components = types.map(type => component(type, type));
  expect(getAddressDetails({address_components})).toMatchObject({commune, region});
});

it('returns an address without a place when the geocoder finds none', () => {
  expect(getAddressOfPosition({results: []})).toMatchObject({textAddress: '', latitude: undefined});
});

it.each([
  ['es', 'Calle Mayor, 12, 28013 Madrid, España', 'Calle Mayor 12', false],
  ['pt', 'R. Augusta 24, 1100-053 Lisboa, Portugal', 'R. Augusta 24', false],
  ['pa', 'Calle 50, Panamá', 'Calle 50, Panamá', true],
])('in %s, a position at "%s" reads "%s"', (country, formatted_address, textAddress, hasStreetNumber) => {
  const places = inCountry(country, () => require('./places') as typeof import('./places'));

  // Without a street number component: only Panama does without one.
  expect(places.getAddressOfPosition({results: [{formatted_address}]})).toMatchObject({textAddress, hasStreetNumber});
});
