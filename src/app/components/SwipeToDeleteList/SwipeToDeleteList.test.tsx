import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Text} from 'react-native';
import {GestureDetector} from 'react-native-gesture-handler';
import {fireGestureHandler} from 'react-native-gesture-handler/jest-utils';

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

it('selects another row at the first press after a deletion', async () => {
  jest.useFakeTimers();
  const onClickItem = jest.fn();
  const props = {keyExtractor: ({id}: Address) => String(id), onClickItem, renderItem: Row};
  const list = (data: Address[]) => <SwipeToDeleteList {...props} data={data} onDeleteItem={async () => {}} />;
  render(list([{id: 1}, {id: 2}]));
  layOut();
  await wait();

  const [row] = screen.UNSAFE_getAllByType(GestureDetector);
  await act(async () => fireGestureHandler(row!.props.gesture, [{translationX: 0}, {translationX: -120}]));
  await wait();
  fireEvent.press(screen.getAllByRole('button', {name: 'Borrar'})[0]!);
  await wait();
  screen.rerender(list([{id: 2}]));
  fireEvent.press(screen.getByText('2'));

  expect(onClickItem).toHaveBeenCalledWith({id: 2});
  jest.useRealTimers();
});

it("deletes the row on VoiceOver's press, though the row covers the button", () => {
  render(
    <SwipeToDeleteList
      data={[{id: 1}]}
      keyExtractor={({id}) => String(id)}
      onDeleteItem={() => new Promise(() => {})}
      renderItem={Row}
    />,
  );
  layOut();

  // iOS sends it to a view that handles it, and otherwise touches the screen where the view is.
  fireEvent(screen.getByRole('button', {name: 'Borrar'}), 'accessibilityTap');

  expect(screen.getByText('1 disabled')).toBeOnTheScreen();
});

it('opens a row that is swiped far enough, and closes the one that was open', async () => {
  jest.useFakeTimers();
  render(
    <SwipeToDeleteList
      data={[{id: 1}, {id: 2}]}
      keyExtractor={({id}) => String(id)}
      onDeleteItem={jest.fn()}
      renderItem={Row}
    />,
  );
  const rows = () => screen.UNSAFE_getAllByType(GestureDetector);
  const swipe = async (row: number, translationX: number) => {
    await act(async () => fireGestureHandler(rows()[row]!.props.gesture, [{translationX: 0}, {translationX}]));
    await wait();
    // The other row starts to close once the list has re-rendered.
    await wait();
    return rows().map(detector => {
      const [view] = detector.findAll(({type}) => typeof type === 'string');
      return view!.props.jestAnimatedStyle.value.transform[0].translateX;
    });
  };

  expect(await swipe(0, -40)).toEqual([0, 0]);
  expect(await swipe(0, -120)).toEqual([-70, 0]);
  expect(await swipe(1, -120)).toEqual([0, -70]);
  jest.useRealTimers();
});

it('re-renders only the open row when the list is disabled, and only the row whose item has changed', () => {
  const rendered: number[] = [];
  const Content = ({item, showDeleteButton}: RowContentProps<Address>) => {
    rendered.push(item.id);
    return <Text onPress={showDeleteButton}>{item.id}</Text>;
  };
  const [first, second, third] = [{id: 1}, {id: 2}, {id: 3}];
  const props = {keyExtractor: ({id}: Address) => String(id), onDeleteItem: jest.fn(), renderItem: Content};
  render(<SwipeToDeleteList {...props} data={[first, second, third]} />);
  rendered.length = 0;

  fireEvent.press(screen.getByText('2'));
  screen.rerender(<SwipeToDeleteList {...props} disabled data={[first, second, {...third}]} />);

  expect(rendered).toEqual([2, 2, 3]);
  expect(screen.getAllByRole('button', {name: 'Borrar'})[1]).toBeDisabled();
});
