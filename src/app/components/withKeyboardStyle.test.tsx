import {act, render, screen} from '@testing-library/react-native';
import {Keyboard, View} from 'react-native';

import {withKeyboardStyle} from './withKeyboardStyle';

const Area = withKeyboardStyle(View);

it('makes room while the keyboard is shown, and no longer', () => {
  const listeners = new Map<string, () => void>();
  jest.spyOn(Keyboard, 'addListener').mockImplementation((name, listener) => {
    listeners.set(name, listener as () => void);
    return {remove: () => listeners.delete(name)} as never;
  });
  const move = (event: string) => act(() => listeners.get(event)?.());

  render(<Area style={{height: 90}} styleDuringKeyboardShow={{height: 0}} testID="area" />);
  expect(screen.getByTestId('area')).toHaveStyle({height: 90});
  move('keyboardWillShow');
  expect(screen.getByTestId('area')).toHaveStyle({height: 0});

  screen.rerender(<Area hideOnKeyboard style={{height: 90}} testID="area" />);
  expect(screen.queryByTestId('area')).toBeNull();
  move('keyboardWillHide');
  expect(screen.getByTestId('area')).toHaveStyle({height: 90});

  screen.unmount();
  expect(listeners.size).toBe(0);
});
