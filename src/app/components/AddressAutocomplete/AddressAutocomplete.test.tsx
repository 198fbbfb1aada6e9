import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Provider} from 'react-redux';

import '@/config/i18n';
import {getPlaceDetails, getPredictions, type Prediction} from '@/platform/places';
import {reduxStore} from '@/store';
import type {Place} from '@/utils/places';

import {AddressAutocomplete} from '.';

jest.mock('@/platform/places', () => ({
  ...jest.requireActual('@/platform/places'),
  getPredictions: jest.fn(),
  getPlaceDetails: jest.fn(),
}));

const onPress = jest.fn();
let searches: Record<string, (predictions: Prediction[]) => void>;
let lookUps: Record<string, (place: Place | null) => void>;

const Screen = () => {
  const [value, onChangeText] = useState('');
  return <AddressAutocomplete displayList onPress={onPress} textInputProps={{value, onChangeText}} />;
};

const type = async (text: string, pause = 400) => {
  fireEvent.changeText(screen.getByLabelText('Dirección'), text);
  await act(() => jest.advanceTimersByTimeAsync(pause));
};
const find = (text: string, ...names: string[]) =>
  act(async () => searches[text]!(names.map(name => ({description: name, place_id: name}))));
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const resolve = (name: string, place: Place | null = {}) => act(async () => lookUps[name]!(place));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  [searches, lookUps] = [{}, {}];
  jest.mocked(getPredictions).mockImplementation(text => new Promise(respond => (searches[text] = respond)));
  jest
    .mocked(getPlaceDetails)
    .mockImplementation(({place_id}) => new Promise(respond => (lookUps[place_id] = respond)));
  render(
    <Provider store={reduxStore}>
      <Screen />
    </Provider>,
  );
});
afterEach(() => jest.useRealTimers());

it('searches from the fourth character, once typing pauses', async () => {
  await type('Cen');
  await type('Cent', 399);
  await type('Centr');

  expect(Object.keys(searches)).toEqual(['Centr']);
});

it('shows no predictions for an earlier text that arrive late', async () => {
  await type('Norte');
  await type('Central');
  await find('Central', 'Central 742');
  await find('Norte', 'Norte 100');

  expect(screen.getByText('Central 742')).toBeTruthy();
  expect(screen.queryByText('Norte 100')).toBeNull();

  await type('');
  expect(screen.queryByText('Central 742')).toBeNull();
  expect(screen.getByText('Usar mi ubicación actual')).toBeTruthy();
});

describe('choosing a prediction', () => {
  beforeEach(async () => {
    await type('Avenida');
    await find('Avenida', 'Norte 100', 'Sur 200');
    press('Norte 100');
  });

  it('takes the last one pressed, with its own text if the details have none', async () => {
    press('Sur 200');
    await resolve('Sur 200');
    await resolve('Norte 100');

    expect(onPress.mock.calls).toEqual([[expect.objectContaining({address: 'Sur 200', googlePlaceId: 'Sur 200'})]]);
  });

  it('is given up by typing on', async () => {
    await type('Avenida S');
    await resolve('Norte 100');

    expect(onPress).not.toHaveBeenCalled();
  });

  it('can be tried again after a failure', async () => {
    await resolve('Norte 100', null);
    expect(onPress).not.toHaveBeenCalled();

    press('Norte 100');
    await resolve('Norte 100', {formatted_address: 'Avenida Norte 100, Santiago'});
    expect(onPress).toHaveBeenCalledWith(expect.objectContaining({address: 'Avenida Norte 100'}));
  });
});
