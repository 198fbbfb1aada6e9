/*
 * Checks the distance between two points and the link that asks for directions.
 */
import {buildGoogleMapsFromToUrl, distanceBetweenLocations} from './maps';

it('measures a degree of latitude, also from coordinates that came as strings', () => {
  const distance = distanceBetweenLocations({latitude: '-33', longitude: '-70'}, {latitude: -34, longitude: -70});
  // One degree is 6371 km * π / 180, about 111.195 km.
  expect(distance).toBeCloseTo(111.195);
});

// A missing origin is left out of the query.
it.each([
  [{latitude: 1, longitude: '2.5'}, 'saddr=1,2.5&daddr=3,4'],
  [null, 'daddr=3,4'],
])('asks for directions from %j', (from, query) => {
  expect(buildGoogleMapsFromToUrl(from, {latitude: 3, longitude: 4})).toBe(`https://maps.google.com/maps?${query}`);
});
