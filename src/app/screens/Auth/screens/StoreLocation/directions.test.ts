import {Alert, Linking} from 'react-native';

import '@/config/i18n';

import {openDirections} from './directions';

const store = {latitude: 3, longitude: 4};

it.each([
  [true, {latitude: 1, longitude: 2}, 'https://maps.google.com/maps?saddr=1,2&daddr=3,4'],
  [false, undefined, 'https://maps.apple.com/?daddr=3,4'],
])('opens the maps app that an iPhone has (Google Maps: %s)', async (isInstalled, from, url) => {
  jest.mocked(Linking.canOpenURL).mockResolvedValue(isInstalled);

  await openDirections(from, store);

  expect(Linking.openURL).toHaveBeenLastCalledWith(url);
});

it('finds a point, whose position nobody knows, by its address', async () => {
  jest.mocked(Linking.canOpenURL).mockResolvedValue(true);

  await openDirections(undefined, 'Parque Poniente, 1');

  expect(Linking.openURL).toHaveBeenLastCalledWith('https://maps.google.com/maps?daddr=Parque%20Poniente%2C%201');
});

it("says so when the map can't be opened", async () => {
  const alert = jest.spyOn(Alert, 'alert');
  jest.mocked(Linking.openURL).mockRejectedValueOnce(new Error('No app'));

  await openDirections(undefined, store);

  expect(alert).toHaveBeenCalledWith('Hubo un problema abriendo el mapa', 'No app', undefined);
});
