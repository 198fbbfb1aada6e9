import {fireEvent, render, screen} from '@testing-library/react-native';

import {ResultsList} from '.';

const items = [
  {id: '3', title: 'Casa'},
  {id: 3, title: 'Horario', sectionName: 'Locales'},
];

it('marks only the selected row, and ignores presses while loading', () => {
  const onPress = jest.fn();
  const list = (loading: boolean) => <ResultsList items={items} loading={loading} onPress={onPress} selectedId="3" />;
  render(list(true));
  expect(screen.getAllByRole('button', {selected: true})).toEqual([screen.getByRole('button', {name: 'Casa'})]);

  fireEvent.press(screen.getByText('Horario'));
  expect(onPress).not.toHaveBeenCalled();
  screen.rerender(list(false));
  fireEvent.press(screen.getByText('Horario'));
  expect(onPress).toHaveBeenCalledWith(items[1]);
});
