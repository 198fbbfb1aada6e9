import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {FlatList} from 'react-native';

import {CustomDropdown} from '.';

const choices = (count: number) => Array.from({length: count}, (_item, id) => ({id, name: `Pizza ${id}`}));
const open = () => fireEvent.press(screen.getByRole('button', {name: 'Elige'}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it('closes its list, then reports the choice', () => {
  const onSelectItem = jest.fn();
  render(<CustomDropdown items={choices(3)} onSelectItem={onSelectItem} selectedOption="Elige" />);
  expect(screen.queryByText('Pizza 1')).toBeNull();

  open();
  fireEvent.press(screen.getByText('Pizza 1'));

  expect(onSelectItem).toHaveBeenCalledWith({id: 1, name: 'Pizza 1'});
  expect(screen.queryByText('Pizza 1')).toBeNull();
  expect(screen.getByText('Elige')).toBeTruthy();
});

it('shows that a long list scrolls, unless it was closed by then', () => {
  const flash = jest.spyOn(FlatList.prototype, 'flashScrollIndicators').mockImplementation(() => {});
  const flashesOf = (count: number, whileOpen = () => {}) => {
    flash.mockClear();
    const {unmount} = render(<CustomDropdown items={choices(count)} onSelectItem={jest.fn()} selectedOption="Elige" />);
    open();
    whileOpen();
    act(() => jest.advanceTimersByTime(1000));
    unmount();
    return flash.mock.calls.length;
  };

  expect(flashesOf(10)).toBe(1);
  expect(flashesOf(9)).toBe(0);
  expect(flashesOf(10, () => fireEvent.press(screen.getByText('Pizza 0')))).toBe(0);
});
