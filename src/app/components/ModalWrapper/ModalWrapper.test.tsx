import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Dimensions, Keyboard, Text, View} from 'react-native';

import {WINDOW_HEIGHT} from '@/config/device';
import '@/config/i18n';

import {ModalWrapper, type ModalWrapperProps} from '.';

const mockGoBack = jest.fn();
jest.mock('@/app/navigation/screenNavigation', () => ({
  useHasLeftScreen: () => false,
  useScreenNavigation: () => ({goBack: mockGoBack}),
}));

const onGoBack = jest.fn();
const onClose = jest.fn();

beforeEach(() => jest.clearAllMocks());

it.each<[string, ModalWrapperProps, string, jest.Mock]>([
  ['back', {shouldShowGoBack: true, onGoBack}, 'Volver', onGoBack],
  ['back, for want of an action', {shouldShowGoBack: true, onClose}, 'Volver', mockGoBack],
  ['close', {shouldShowClose: true, onClose}, 'Cerrar', onClose],
  ['close, for want of an action', {shouldShowClose: true}, 'Cerrar', mockGoBack],
  ['back with either button', {shouldShowGoBack: true, shouldShowClose: true, onGoBack, onClose}, 'Cerrar', onGoBack],
])('goes %s', (_, props, name, action) => {
  render(<ModalWrapper {...props} />);

  fireEvent.press(screen.getByRole('button', {name}));

  expect(action).toHaveBeenCalledTimes(1);
  expect(onGoBack.mock.calls.length + onClose.mock.calls.length + mockGoBack.mock.calls.length).toBe(1);
});

it.each<[ModalWrapperProps, string]>([
  [{title: 'Mitades'}, 'Mitades'],
  [{accessibilityLabel: 'Tu pedido'}, 'Tu pedido'],
  [{title: '', shouldShowHeader: false}, 'Ventana emergente'],
])('has a name for a screen reader with %j', (props, name) => {
  render(<ModalWrapper {...props} />);
  expect(screen.getByLabelText(name)).toHaveProp('role', 'dialog');
});

describe('the distance within which a swipe closes the card', () => {
  beforeEach(() => {
    jest.useFakeTimers();
    jest.spyOn(View.prototype, 'measure').mockImplementation(callback => callback(0, 0, 300, 500, 0, 0));
  });
  afterEach(() => jest.useRealTimers());

  const report = jest.fn();
  const card = (
    <ModalWrapper updateGestureResponseDistance={report}>
      <Text>Contenido</Text>
    </ModalWrapper>
  );

  it('is reported once the card has settled', () => {
    render(card);
    jest.advanceTimersByTime(999);
    expect(report).not.toHaveBeenCalled();

    jest.advanceTimersByTime(1);
    expect(report.mock.calls).toEqual([[WINDOW_HEIGHT - 500]]);
  });

  it('follows the height of the window, which changes when a tablet turns', () => {
    const window = Dimensions.get('window');
    render(card);
    jest.advanceTimersByTime(1000);

    act(() => Dimensions.set({window: {...window, height: 800}}));
    fireEvent(screen.getByText('Contenido').parent!, 'layout', {nativeEvent: {layout: {height: 500}}});
    jest.advanceTimersByTime(1000);
    act(() => Dimensions.set({window}));

    expect(report).toHaveBeenLastCalledWith(300);
  });

  it('stays above the content while the keyboard shortens it', () => {
    render(card);
    jest.advanceTimersByTime(1000);

    jest.spyOn(View.prototype, 'measure').mockImplementation(callback => callback(0, 0, 300, 200, 0, 0));
    const keyboard = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(true);
    fireEvent(screen.getByText('Contenido').parent!, 'layout', {nativeEvent: {layout: {height: 200}}});
    jest.advanceTimersByTime(1000);
    keyboard.mockRestore();

    expect(report).toHaveBeenLastCalledWith(WINDOW_HEIGHT - 500);
  });

  it('is not reported by a card that has gone', () => {
    render(card).unmount();
    jest.advanceTimersByTime(1000);
    expect(report).not.toHaveBeenCalled();
  });
});
