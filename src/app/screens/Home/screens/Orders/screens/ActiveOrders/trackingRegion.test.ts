import {getTrackingRegion, toPosition} from './trackingRegion';

const COURIER = {latitude: 40, longitude: -3};
const NORTH = {latitude: 40.01, longitude: -3.02};
const SOUTH = {latitude: 39.97, longitude: -3};

it.each([
  ['both places', [NORTH, SOUTH], 0.062, 0.042],
  ['only the store, without an address', [NORTH, {}], 0.022, 0.042],
  ['only the courier, when nothing else is known', [{latitude: 0, longitude: 0}, null], 0.002, 0.002],
])('the first view holds %s', (_, places, latitudeDelta, longitudeDelta) => {
  expect(getTrackingRegion(COURIER, places.map(toPosition))).toEqual({
    ...COURIER,
    latitudeDelta: expect.closeTo(latitudeDelta, 6),
    longitudeDelta: expect.closeTo(longitudeDelta, 6),
  });
});
