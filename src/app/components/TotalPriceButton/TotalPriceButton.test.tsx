import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {memo} from 'react';
import {Text} from 'react-native';
import {Provider} from 'react-redux';
import {legacy_createStore as createStore} from 'redux';

import * as iconButton from '../IconButton';

import {useCountedPrice} from './useCountedPrice';

import {TotalPriceButton} from '.';

const onPress = jest.fn();

const buttonWith = (props: Partial<React.ComponentProps<typeof TotalPriceButton>>, isTransitioning = false) => (
  <Provider store={createStore(() => ({nav: {isTransitioning}}))}>
    <TotalPriceButton title="Agregar" total={1000} onPress={onPress} {...props} />
  </Provider>
);

const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
const press = () => fireEvent.press(screen.getByRole('button'));

beforeEach(() => {
  jest.useFakeTimers();
  onPress.mockClear();
});
afterEach(() => jest.useRealTimers());

it('counts from the old total to the new one, without re-rendering the button', () => {
  const {rerender} = render(buttonWith({}));
  expect(screen.getByText('$ 1.000')).toBeVisible();

  rerender(buttonWith({total: 2000}));
  const renderButton = jest.spyOn(iconButton, 'IconButton');
  wait(100);
  expect(screen.getByText(/^\$ 1\.[1-9]\d\d$/)).toBeVisible();
  wait(500);
  expect(screen.getByText('$ 2.000')).toBeVisible();
  expect(renderButton).not.toHaveBeenCalled();
});

it('counts in a memoised component, too', () => {
  const Amount = memo(function Amount({total}: {total: number}) {
    return useCountedPrice(total);
  });
  const amountOf = (total: number) => (
    <Text>
      <Amount total={total} />
    </Text>
  );
  const {rerender} = render(amountOf(1000));

  rerender(amountOf(2000));
  wait(600);
  expect(screen.getByText('$ 2.000')).toBeVisible();
});

it('shows the first amount at once, also when it comes later', () => {
  const {rerender} = render(buttonWith({hideDelta: true, total: 0}));
  for (const total of [1000, 2000]) {
    rerender(buttonWith({total}));
    expect(screen.getByText(`$ ${total / 1000}.000`)).toBeVisible();
    rerender(buttonWith({hideDelta: true, total: 0}));
  }
});

it('ignores presses as soon as loading starts, and soon shows a spinner', () => {
  const {rerender} = render(buttonWith({}));

  rerender(buttonWith({loading: true}));
  press();
  expect(onPress).not.toHaveBeenCalled();
  expect(screen.getByText('Agregar')).toBeVisible();

  wait(150);
  expect(screen.queryByText('Agregar')).toBeNull();

  rerender(buttonWith({loading: false}));
  wait(150);
  press();
  expect(onPress).toHaveBeenCalledTimes(1);
});

it('shows no spinner after a load that ends at once', () => {
  const {rerender} = render(buttonWith({}));

  rerender(buttonWith({loading: true}));
  wait(50);
  rerender(buttonWith({loading: false}));
  expect(screen.getByText('Agregar')).toBeVisible();
  wait(150);

  expect(screen.getByText('Agregar')).toBeVisible();
});

it('ignores presses until the screen transition has ended', () => {
  render(buttonWith({}, true));

  press();

  expect(onPress).not.toHaveBeenCalled();
});
