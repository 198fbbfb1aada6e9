import AsyncStorage from '@react-native-async-storage/async-storage';

import '@/config/i18n';

import {showSystemAlert} from './alert';
import {showRateModal} from './rateApp';
import {openStorePage} from './storePage';

jest.mock('./alert', () => ({showSystemAlert: jest.fn()}));
jest.mock('./storePage', () => ({openStorePage: jest.fn()}));

beforeEach(async () => {
  jest.useFakeTimers();
  await AsyncStorage.clear();
});
afterEach(() => jest.useRealTimers());

/** Confirms an order, and presses this button if the app asks for a rating. Returns whether it asked. */
const order = async (answer: string) => {
  jest.mocked(showSystemAlert).mockClear();
  await showRateModal();
  expect(showSystemAlert).not.toHaveBeenCalled();
  jest.advanceTimersByTime(1000);
  const [alert] = jest.mocked(showSystemAlert).mock.calls[0] ?? [];
  await alert?.buttons?.find(({text}) => text === answer)?.onPress?.();
  return Boolean(alert);
};

const LATER = 'Recordarme luego';
const NEVER = 'No, gracias';
const RATE = 'Calificar a Crustline';

it.each([
  ['every second order while the customer puts it off', true, [LATER, LATER, LATER, LATER], [2, 4]],
  ['no more once the customer has refused', true, [LATER, LATER, LATER, NEVER, LATER, LATER], [2, 4]],
  ['no more once the store has opened', true, [LATER, RATE, LATER, LATER], [2]],
  ["again if the store didn't open", false, [LATER, RATE, LATER, LATER], [2, 4]],
])('asks for a rating %s', async (_case, opensStore, answers, expected) => {
  jest.mocked(openStorePage).mockResolvedValue(opensStore);
  const asked: number[] = [];
  for (const [index, answer] of answers.entries()) if (await order(answer)) asked.push(index + 1);
  expect(asked).toEqual(expected);
});
