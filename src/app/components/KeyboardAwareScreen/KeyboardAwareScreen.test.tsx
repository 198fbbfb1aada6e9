import {fireEvent, render, screen} from '@testing-library/react-native';
import {Keyboard, Text} from 'react-native';

import {KeyboardAwareScreen} from '.';

const mockNavigation = {setParams: jest.fn()};
jest.mock('@/app/navigation/screenNavigation', () => ({useScreenNavigation: () => mockNavigation}));

const scrollTo = (y: number) =>
  fireEvent.scroll(screen.getByText('Content'), {
    nativeEvent: {contentOffset: {y}, layoutMeasurement: {height: 500}, contentSize: {height: 1000}},
  });

it('tells the route when its content leaves the top and comes back', () => {
  render(
    <KeyboardAwareScreen scrollable showOverflowHeader>
      <Text>Content</Text>
    </KeyboardAwareScreen>,
  );
  [100, 5, 6, 200, 0].forEach(scrollTo);
  expect(mockNavigation.setParams.mock.calls).toEqual([false, true, false].map(overflowHeader => [{overflowHeader}]));
});

it.each([{parallax: false}, {parallax: true}])(
  'reports reaching the end until the screen acknowledges it: %j',
  props => {
    const onBottomReached = jest.fn();
    const show = (bottomReached: boolean, paddingToBottom?: number) => (
      <KeyboardAwareScreen {...props} {...{bottomReached, onBottomReached, paddingToBottom}} scrollable>
        <Text>Content</Text>
      </KeyboardAwareScreen>
    );
    render(show(false));
    scrollTo(500);
    expect(onBottomReached).not.toHaveBeenCalled();

    screen.rerender(show(false, 20));
    [479, 480, 500].forEach(scrollTo);
    expect(onBottomReached).toHaveBeenCalledTimes(2);
    screen.rerender(show(true, 20));
    scrollTo(500);
    expect(onBottomReached).toHaveBeenCalledTimes(2);
  },
);

it('dismisses an open keyboard on a tap outside the inputs', () => {
  const isVisible = jest.spyOn(Keyboard, 'isVisible').mockReturnValue(false);
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation();
  render(
    <KeyboardAwareScreen>
      <Text>Content</Text>
    </KeyboardAwareScreen>,
  );
  const tap = () => fireEvent(screen.getByText('Content'), 'responderRelease');

  tap();
  expect(dismiss).not.toHaveBeenCalled();
  isVisible.mockReturnValue(true);
  tap();
  expect(dismiss).toHaveBeenCalledTimes(1);
});
