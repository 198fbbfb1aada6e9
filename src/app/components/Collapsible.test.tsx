import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {StyleSheet, Text} from 'react-native';

import {Collapsible} from './Collapsible';

const collapseCallback = jest.fn();
const expandCallback = jest.fn();

const collapsible = (props: object) => (
  <Collapsible collapseCallback={collapseCallback} expandCallback={expandCallback} {...props}>
    <Text>Masa, salsa, queso</Text>
  </Collapsible>
);
const box = () => screen.getByText('Masa, salsa, queso', {includeHiddenElements: true}).parent!.parent!;
const heightOf = () => StyleSheet.flatten(box().props.style).height;
const layOut = (height: number) => fireEvent(box(), 'layout', {nativeEvent: {layout: {height}}});
const wait = (duration: number) => act(() => jest.advanceTimersByTime(duration));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

it('grows from nothing, then follows its content', () => {
  render(collapsible({}));
  layOut(120);
  expect(heightOf()).toBe(0);
  wait(250);
  expect(heightOf()).toBeGreaterThan(0);
  expect(expandCallback).not.toHaveBeenCalled();
  wait(300);
  expect(expandCallback).toHaveBeenCalledTimes(1);
  expect(heightOf()).toBeUndefined();

  layOut(200);
  screen.rerender(collapsible({collapsed: true}));
  expect(heightOf()).toBe(200);
  wait(550);
  expect(heightOf()).toBe(0);
  expect(collapseCallback).toHaveBeenCalledTimes(1);
});

it('is open at once when it should not animate, and closes from its full height', () => {
  render(collapsible({shouldAnimate: false}));
  expect(heightOf()).toBeUndefined();
  layOut(120);
  expect(heightOf()).toBeUndefined();

  screen.rerender(collapsible({shouldAnimate: false, collapsed: true}));
  expect(heightOf()).toBe(120);
});

it('reports a collapse that was interrupted by expanding, and ends open', () => {
  render(collapsible({}));
  layOut(120);
  wait(550);
  screen.rerender(collapsible({collapsed: true}));
  wait(200);
  screen.rerender(collapsible({collapsed: false}));
  expect(collapseCallback).toHaveBeenCalledTimes(1);
  expect(heightOf()).toBeGreaterThan(0);
  wait(550);
  expect(heightOf()).toBeUndefined();
  expect(expandCallback).toHaveBeenCalledTimes(2);
});

it('reports nothing for content without height until it has one', () => {
  render(collapsible({}));
  layOut(0);
  screen.rerender(collapsible({collapsed: true}));
  screen.rerender(collapsible({collapsed: false}));
  wait(550);
  expect(collapseCallback).not.toHaveBeenCalled();
  expect(expandCallback).not.toHaveBeenCalled();

  layOut(80);
  screen.rerender(collapsible({collapsed: true}));
  wait(550);
  expect(collapseCallback).toHaveBeenCalledTimes(1);
});
