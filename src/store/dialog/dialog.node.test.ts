import {type StartedApp, withFreshApp} from '@test/withApp';

import type {DialogDescriptor} from './types';

let {store, creators} = {} as StartedApp;
withFreshApp(started => ({store, creators} = started));

const named = (name: string): DialogDescriptor => ({dialogType: 'simpleDialog', dialogContent: {title: name}});
const [a, b, c] = [named('a'), named('b'), named('c')];

const queue = () =>
  store
    .getState()
    .dialog.dialogs.map(({dialogContent}) => dialogContent?.title)
    .join('');
const shown = () => (store.getState().dialog.visible ? queue()[0] : undefined);

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(creators.dialog.showDialog(a));
  jest.runAllTimers();
});

afterEach(() => jest.useRealTimers());

it('shows the dialogs one at a time', () => {
  store.dispatch(creators.dialog.showDialogs([b]));
  expect(shown()).toBeUndefined();
  jest.runAllTimers();
  expect(shown()).toBe('a');

  store.dispatch(creators.dialog.closeDialog());
  expect(shown()).toBeUndefined();
  jest.runAllTimers();
  expect(shown()).toBe('b');

  store.dispatch(creators.dialog.closeDialog());
  expect(queue()).toBe('');
  expect(store.getState().dialog.visible).toBe(false);
});

it('clears the queue when a dialog is shown alone', () => {
  store.dispatch(creators.dialog.showDialogs([b]));
  store.dispatch(creators.dialog.showDialog(c));
  jest.runAllTimers();
  expect(queue()).toBe('c');
});

it('removes two dialogs that are closed in the same tick', () => {
  store.dispatch(creators.dialog.showDialogs([b]));
  store.dispatch(creators.dialog.closeDialog());
  store.dispatch(creators.dialog.closeDialog());
  jest.runAllTimers();
  expect(queue()).toBe('');
});

it('keeps a dialog that a button puts in place of its own', () => {
  store.dispatch(creators.dialog.showDialog(b));
  store.dispatch(creators.dialog.closeDialog(undefined, a));
  jest.runAllTimers();
  expect(shown()).toBe('b');
});

it('removes a sheet only when it has slid away, and keeps what was queued meanwhile', () => {
  store.dispatch(creators.dialog.closeDialog(300));
  store.dispatch(creators.dialog.showDialogs([b]));
  jest.advanceTimersByTime(299);
  expect(queue()).toBe('ab');
  jest.runAllTimers();
  expect(shown()).toBe('b');
});
