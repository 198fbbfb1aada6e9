import {act, fireEvent, screen} from '@testing-library/react-native';

import store from '@/store';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import MenuLoyaltySection from '.';

const SATURDAY = new Date(2024, 5, 1, 12);
const MONDAY = new Date(2024, 5, 3, 12);

const getMember = (totalPoints: number) => ({loyaltyLevel: 3, totalPoints});
const LEVELS = [{id: 3, level: 3, loyaltyBenefits: [{freeDeliveryDays: ['saturday']}]}];

const open = (user: object | null, now: Date) => {
  jest.useFakeTimers({now});
  store.dispatch(rawAction('@@AUTH/USER_INFO_SUCCESS', 'currentUser', user));
  store.dispatch(rawAction('@@LOYALTIES/GET_LOYALTY_LEVELS_SUCCESS', 'loyaltyLevels', LEVELS));
  openScreen('Menu', MenuLoyaltySection, {});
};

afterEach(() => jest.useRealTimers());

it.each([
  ['a visitor to join', null, MONDAY, '¡Únete aquí!', 'SignUp'],
  ['a visitor to read on', null, MONDAY, 'Saber más', 'Modal'],
  ['a member to more benefits on a day with free delivery', getMember(5), SATURDAY, 'Más beneficios', 'Modal'],
  ['a member to their points on other days', getMember(5), MONDAY, 'Canjear mis 5 Forno Puntos', 'Points'],
])('invites %s', (_name, user, now, button, route) => {
  open(user, now);

  fireEvent.press(screen.getByRole('button', {name: button}));

  expect(getShownRoute()?.name).toBe(route);
});

it('no longer announces free delivery once its day has ended', () => {
  open(getMember(5), new Date(2024, 5, 1, 23, 59));
  screen.getByRole('button', {name: 'Más beneficios'});

  act(() => jest.advanceTimersByTime(60_000));

  screen.getByRole('button', {name: 'Canjear mis 5 Forno Puntos'});
});

it('shows nothing to a member with hardly any points', () => {
  open(getMember(4), SATURDAY);

  expect(screen.toJSON()).toBeNull();
});
