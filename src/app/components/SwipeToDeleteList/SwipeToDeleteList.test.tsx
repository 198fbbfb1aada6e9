import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';

import {type RowContentProps, SwipeToDeleteList} from '.';

interface Address {
  id: number;
}

const Row = ({item, disabled}: RowContentProps<Address>) => <Text>{`${item.id}${disabled ? ' disabled' : ''}`}</Text>;

const layOut = () => {
  const measured = screen.root.findAll(({type, props}) => typeof type === 'string' && props.onLayout);
  for (const element of measured) {
    fireEvent(element, 'layout', {nativeEvent: {layout: {x: 0, y: 0, width: 320, height: 50}}});
  }
};

const wait = () => act(() => jest.advanceTimersByTimeAsync(600));

it('reports a deletion once, after the row has collapsed, and only when requested', async () => {
  jest.useFakeTimers();
  const onDeleteItem = jest.fn(() => new Promise(() => {}));
  render(
    <SwipeToDeleteList
      data={[{id: 1}, {id: 2}]}
      keyExtractor={({id}) => String(id)}
      onDeleteItem={onDeleteItem}
      renderItem={Row}
    />,
  );
  layOut();
  await wait();
  expect(onDeleteItem).not.toHaveBeenCalled();

  const button = screen.getAllByRole('button', {name: 'Borrar'})[1]!;
  fireEvent.press(button);
  fireEvent.press(button);
  expect(screen.getByText('2 disabled')).toBeOnTheScreen();
  expect(onDeleteItem).not.toHaveBeenCalled();
  await wait();
  fireEvent.press(button);
  await wait();
  expect(onDeleteItem.mock.calls).toEqual([[{id: 2}]]);
  jest.useRealTimers();
});
