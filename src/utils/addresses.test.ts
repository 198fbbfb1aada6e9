import {type Address, hasValidAddress} from './addresses';

const address: Address = {
  textAddress: 'Huérfanos 1',
  latitude: '-33.45',
  longitude: -70.66,
  region: '',
  commune: 'Santiago',
  googlePlaceId: 'place',
};

it.each([
  ['a full address', address, true],
  ['an address without its place', {...address, googlePlaceId: undefined}, false],
  ['the address of the default store', {...address, textAddress: ' '}, false],
  ['an address that isn’t on the map', {...address, latitude: NaN}, false],
  ['no address', null, false],
])('%s can be ordered to: %p', (_name, value, isValid) => {
  expect(hasValidAddress(value)).toBe(isValid);
});
