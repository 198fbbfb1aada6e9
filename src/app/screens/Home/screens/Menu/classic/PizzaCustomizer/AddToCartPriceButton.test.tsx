import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Provider} from 'react-redux';

import {reduxStore} from '@/store';

import {AddToCartPriceButton} from './AddToCartPriceButton';

const onPress = jest.fn();
const button = (loading = false) => (
  <Provider store={reduxStore}>
    <AddToCartPriceButton disabled={false} loading={loading} onPress={onPress} title="Finalizar" total={8000} />
  </Provider>
);
const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('ignores presses for three seconds after one', () => {
  render(button());
  const counts = [1000, 2000, 0].map(pause => {
    fireEvent.press(screen.getByRole('button'));
    wait(pause);
    return onPress.mock.calls.length;
  });
  expect(counts).toEqual([1, 1, 2]);
});

it('follows the last of several quick changes of loading', () => {
  render(button());
  for (const loading of [true, false, true]) {
    screen.rerender(button(loading));
    wait(50);
  }
  wait(400);
  expect(screen.queryByText('Finalizar')).toBeNull();

  screen.rerender(button(false));
  wait(400);
  expect(screen.getByText('Finalizar')).toBeTruthy();
});
