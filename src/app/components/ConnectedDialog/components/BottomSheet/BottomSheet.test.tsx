import {act, render} from '@testing-library/react-native';
import {State} from 'react-native-gesture-handler';
import {fireGestureHandler, getByGestureTestId} from 'react-native-gesture-handler/jest-utils';

import {BottomSheet} from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

it.each([
  ['closes after a far swipe', {translationY: 150, velocityY: 0, state: State.END}, 1],
  ['closes after a fast swipe', {translationY: 30, velocityY: 1200, state: State.END}, 1],
  ['stays after a short, slow swipe', {translationY: 30, velocityY: 300, state: State.END}, 0],
  ['stays when the system cancels the swipe', {translationY: 150, velocityY: 0, state: State.CANCELLED}, 0],
])('%s', async (_name, end, closings) => {
  const onClose = jest.fn();
  render(
    <BottomSheet canSwipe onClose={onClose} visible>
      {null}
    </BottomSheet>,
  );

  fireGestureHandler(getByGestureTestId('sheet'), [{state: State.BEGAN}, {state: State.ACTIVE}, end]);
  await act(() => jest.advanceTimersByTimeAsync(500));

  expect(onClose).toHaveBeenCalledTimes(closings);
});
