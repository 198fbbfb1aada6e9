import {act, fireEvent, render, screen} from '@testing-library/react-native';

import '@/config/i18n';

import {ResendCode} from './ResendCode';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const link = () => screen.getByRole('button', {name: /Reenviar código/});
const wait = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

it('lets the customer ask for another code after a minute and a half, each time', () => {
  const onResendCode = jest.fn();
  render(<ResendCode isCodeSubmitting={false} onResendCode={onResendCode} />);
  expect(screen.getByText('Reenviar código en 1:30')).toBeTruthy();

  wait(81);
  expect(screen.getByText('Reenviar código en 0:09')).toBeTruthy();
  fireEvent.press(link());
  expect(onResendCode).not.toHaveBeenCalled();

  wait(9);
  expect(screen.queryByText(/\d/)).toBeNull();
  fireEvent.press(link());
  fireEvent.press(link());

  expect(onResendCode).toHaveBeenCalledTimes(1);
  expect(screen.getByText('Reenviar código en 1:30')).toBeTruthy();
});

it('counts the time that the customer spends in another app', () => {
  render(<ResendCode isCodeSubmitting={false} onResendCode={() => {}} />);
  wait(10);

  jest.setSystemTime(Date.now() + 60_000);
  wait(1);

  expect(screen.getByText('Reenviar código en 0:19')).toBeTruthy();
});
