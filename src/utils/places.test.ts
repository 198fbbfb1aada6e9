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
