import {fireEvent, render, screen} from '@testing-library/react-native';
import {ActivityIndicator} from 'react-native';

import Placeholder from '@drawings/placeholder.svg';

import {LoadableImage} from './LoadableImage';

jest.mock('@/app/useFlag', () => ({useFlag: () => false}));

const shown = () => ({
  box: screen.UNSAFE_queryAllByType(Placeholder).length > 0,
  spinner: screen.UNSAFE_queryAllByType(ActivityIndicator).length > 0,
});

it.each([
  ['load', {box: false, spinner: false}],
  ['error', {box: true, spinner: false}],
])('shows a pizza box and a spinner until the %s', (event, afterwards) => {
  render(<LoadableImage accessibilityLabel="Napolitana" uri="http://localhost/napolitana" />);
  expect(shown()).toEqual({box: true, spinner: true});

  fireEvent(screen.getByLabelText('Napolitana'), event, {nativeEvent: {}});
  expect(shown()).toEqual(afterwards);
});

it.each([
  [{uri: 'http://localhost/delivery'}, {box: true, spinner: true}],
  [undefined, {box: true, spinner: false}],
])('shows the box again when a loaded image gives way to %j', (source, afterwards) => {
  render(<LoadableImage accessibilityLabel="Combo" source={{uri: 'http://localhost/pick-up'}} />);
  fireEvent(screen.getByLabelText('Combo'), 'load', {nativeEvent: {}});

  screen.rerender(<LoadableImage accessibilityLabel="Combo" source={source} />);
  expect(shown()).toEqual(afterwards);
});

it('shows the box alone for an item without pictures', () => {
  render(<LoadableImage pictures={[]} />);
  expect(shown()).toEqual({box: true, spinner: false});
});
