import store from '@/store';

import dialog from './actions';
import type {DialogDescriptor} from './types';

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
  store.dispatch(dialog.showDialog(a));
  jest.runAllTimers();
});

it('shows the dialogs one at a time', () => {
  store.dispatch(dialog.showDialogs([b]));
  expect(shown()).toBeUndefined();
  jest.runAllTimers();
  expect(shown()).toBe('a');

  store.dispatch(dialog.closeDialog());
  expect(shown()).toBeUndefined();
  jest.runAllTimers();
  expect(shown()).toBe('b');

  store.dispatch(dialog.closeDialog());
  expect(queue()).toBe('');
  expect(store.getState().dialog.visible).toBe(false);
});

it('clears the queue when a dialog is shown alone', () => {
  store.dispatch(dialog.showDialogs([b]));
  store.dispatch(dialog.showDialog(c));
  jest.runAllTimers();
  expect(queue()).toBe('c');
});

it('removes two dialogs that are closed in the same tick', () => {
  store.dispatch(dialog.showDialogs([b]));
  store.dispatch(dialog.closeDialog());
  store.dispatch(dialog.closeDialog());
  jest.runAllTimers();
  expect(queue()).toBe('');
});

it('keeps a dialog that a button puts in place of its own', () => {
  store.dispatch(dialog.showDialog(b));
  store.dispatch(dialog.closeDialog(undefined, a));
  jest.runAllTimers();
  expect(shown()).toBe('b');
});

it('removes a sheet only when it has slid away, and keeps what was queued meanwhile', () => {
  store.dispatch(dialog.closeDialog(300));
  store.dispatch(dialog.showDialogs([b]));
  jest.advanceTimersByTime(299);
  expect(queue()).toBe('ab');
  jest.runAllTimers();
  expect(shown()).toBe('b');
});
