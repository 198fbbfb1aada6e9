import {act, render, screen} from '@testing-library/react-native';
import {Text, View} from 'react-native';

import type {ScreenProps} from '@/app/navigation/ScreenHost';
import {WINDOW_HEIGHT} from '@/config/device';

import ModalScreen from './ModalScreen';

jest.mock('@/app/navigation/screenNavigation', () => ({
  useHasLeftScreen: () => false,
  useScreenNavigation: () => ({}),
}));

it('shows what it is opened with, and remembers where a swipe may begin', () => {
  jest.useFakeTimers();
  jest.spyOn(View.prototype, 'measure').mockImplementation(callback => callback(0, 0, 300, 500, 0, 0));
  const setParams = jest.fn();
  const navigation = {setParams} as unknown as ScreenProps['navigation'];
  const params = {content: <Text>Elige una mitad</Text>, wrapperModalProps: {title: 'Mitades'}};

  render(<ModalScreen navigation={navigation} params={params} />);
  act(() => jest.advanceTimersByTime(1000));

  expect(screen.getByText('Elige una mitad')).toBeVisible();
  expect(screen.getByText('Mitades')).toBeVisible();
  expect(setParams.mock.calls).toEqual([[{gestureResponseDistance: WINDOW_HEIGHT - 500}]]);
});
