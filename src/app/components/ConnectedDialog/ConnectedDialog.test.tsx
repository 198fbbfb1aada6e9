import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Modal, Text} from 'react-native';
import {Provider} from 'react-redux';

import {bugsnagClient} from '@/platform/monitoring';
import store, {reduxStore} from '@/store';
import dialog from '@/store/dialog/actions';
import {simple, type SimpleDialogContent} from '@/store/dialog/simple';
import {dialogTypes, type DialogDescriptor} from '@/store/dialog/types';
import {rawAction} from '@test/rawAction';

import {DEFAULT_TIMING} from './components/BottomSheet';
import {dialogComponents} from './dialogComponents';
import type {DialogProps} from './types';

import {ConnectedDialog} from '.';

jest.mock('./dialogComponents', () => {
  const {dialogComponents: original} = jest.requireActual('./dialogComponents');
  return {dialogComponents: jest.fn(original)};
});

const runTimers = () => act(() => jest.runAllTimers());
const show = (...dialogs: DialogDescriptor[]) => {
  act(() => store.dispatch(dialog.showDialogs(dialogs)));
  runTimers();
};
const press = (name: string) => fireEvent.press(screen.getByRole('button', {name}));
const isShown = (text: string) => screen.queryByText(text) !== null;

const message = (title: string, content: Partial<SimpleDialogContent> = {}, onCloseDialog?: () => void) =>
  simple({title, acceptText: 'Yes', denyText: 'No', secondAction: true, ...content}, onCloseDialog);

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(rawAction('@@DIALOG/DELETE_DIALOGS', 'dialogs'));
  render(
    <Provider store={reduxStore}>
      <ConnectedDialog />
    </Provider>,
  );
});

it.each([
  ['Yes', 'closed, accepted'],
  ['No', 'denied, closed'],
])('closes a message before it accepts and after it denies: %s', (button, order) => {
  const steps: string[] = [];
  const step = (name: string) => () => steps.push(name);
  const content = {onAcceptDialog: step('accepted'), onRejectDialog: step('denied')};
  show(message('First', content, step('closed')), message('Second'));
  expect(isShown('Second')).toBe(false);

  press(button);
  runTimers();

  expect(steps.join(', ')).toBe(order);
  expect([isShown('First'), isShown('Second')]).toEqual([false, true]);
});

it.each(['Yes', 'No'])('keeps a dialog that a button puts in place of its own: %s', button => {
  const ask = () => store.dispatch(dialog.showDialog(message('Next')));
  show(message('First', {onAcceptDialog: ask, onRejectDialog: ask}));

  press(button);
  runTimers();

  expect([isShown('First'), isShown('Next')]).toEqual([false, true]);
});

it('covers the first screen only once there is a dialog', () => {
  expect(screen.toJSON()).toBeNull();
  show(message('First'));
  expect(screen.toJSON()).not.toBeNull();
});

it("can't be dismissed when the update is mandatory", () => {
  const onAcceptDialog = jest.fn();
  show(message('Update', {onAcceptDialog, secondAction: false, shouldForceUpdate: true}));

  press('Yes');
  press('Yes');
  runTimers();

  expect(onAcceptDialog).toHaveBeenCalledTimes(2);
  expect(isShown('Update')).toBe(true);
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

it('lets a sheet slide away before the next dialog comes', () => {
  const Sheet = ({onCloseDialog}: DialogProps<unknown>) => <Text onPress={onCloseDialog}>Sheet</Text>;
  jest
    .mocked(dialogComponents)
    .mockImplementation(type =>
      type === dialogTypes.MODIFY_PIZZA_V2
        ? {component: Sheet, dialogProps: {delayCloseModal: DEFAULT_TIMING}}
        : jest.requireActual('./dialogComponents').dialogComponents(type),
    );
  const onCloseDialog = jest.fn();
  show({dialogType: dialogTypes.MODIFY_PIZZA_V2, onCloseDialog}, message('Next'));

  fireEvent.press(screen.getByText('Sheet'));
  // The back button, while the sheet slides.
  screen.UNSAFE_getByType(Modal).props.onRequestClose();
  act(() => jest.advanceTimersByTime(DEFAULT_TIMING - 1));
  expect([isShown('Sheet'), isShown('Next')]).toEqual([true, false]);
  runTimers();

  expect(onCloseDialog.mock.calls).toEqual([[DEFAULT_TIMING]]);
  expect([isShown('Sheet'), isShown('Next')]).toEqual([false, true]);
});

it('closes and reports a dialog that fails to render, and goes on with the queue', () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const notify = jest.spyOn(bugsnagClient, 'notify');
  const onCloseDialog = jest.fn();
  const unrenderable = {left: 'Delete'} as unknown as string;

  show(message(unrenderable, {}, onCloseDialog), message('Next'));
  runTimers();

  expect(isShown('Next')).toBe(true);
  expect(onCloseDialog).toHaveBeenCalledTimes(1);
  expect(notify).toHaveBeenCalledTimes(1);
});
