import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Keyboard} from 'react-native';

import {showAlert} from '@/platform/alert';
import store from '@/store';
import {keepPassword} from '@/store/auth/typedPassword';
import type {KnownCustomer} from '@/store/auth/types';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import SignUp from '.';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn()}));

const openSignUp = (userData?: KnownCustomer) => openScreen('SignUp', SignUp, {userData});

const setAuth = (target: string, payload: unknown) =>
  act(() => void store.dispatch(rawAction('@@AUTH/SET_LEGAL_AGE', target, payload)));

beforeEach(() => jest.useFakeTimers({now: new Date('2026-03-10T15:00:00Z')}));
afterEach(() => {
  setAuth('onboardingUser', null);
  setAuth('registeredUserError', null);
  jest.useRealTimers();
});

it('prefills what a customer with a legacy account has typed, and locks the e-mail address', () => {
  setAuth('onboardingUser', {name: 'Ana'});
  keepPassword({email: 'ana@example.com', password: 'Prueba-123'});

  openSignUp({name: 'Ana Rojas', email: 'ana@example.com'});

  expect(screen.getByLabelText('Email').props).toMatchObject({value: 'ana@example.com', editable: false});
  expect(screen.getByLabelText('Contraseña').props.value).toBe('Prueba-123');
  expect(screen.getByRole('button', {name: 'Ingresar'})).toBeTruthy();
  expect(screen.queryByText('Continuar como invitado')).toBeNull();
});

it('is an ordinary sign-up for anybody else, also after a sign-in has found an account', () => {
  setAuth('onboardingUser', {name: 'Ana'});
  openSignUp();
  expect(screen.getByLabelText('Email').props.editable).toBe(true);
  for (const name of ['Crear Cuenta', 'Inicia Sesión', 'Continuar como invitado']) {
    expect(screen.getByRole('button', {name})).toBeTruthy();
  }
});

it('closes the keyboard over what the return key finds missing below the last input', async () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  keepPassword({email: 'ana@example.com', password: 'Prueba-123'});
  openSignUp({name: 'Ana Rojas', email: 'ana@example.com', phone: '+56987654321'});
  await act(async () => fireEvent(screen.getByRole('switch', {name: /Políticas/}), 'valueChange', false));

  await act(async () => fireEvent(screen.getByLabelText('Contraseña'), 'submitEditing'));

  expect(screen.getByText(/^Debe aceptar las Políticas/)).toBeTruthy();
  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('reports a failure that belongs to no field, but not an earlier one', () => {
  setAuth('registeredUserError', {code: 1010});
  openSignUp();
  expect(showAlert).not.toHaveBeenCalled();

  setAuth('registeredUserError', {code: 'NetworkError'});

  expect(showAlert).toHaveBeenCalledWith('Verifique su conexión a internet');
});

it('fills in the birth date that is saved on the card with the wheels, and closes the card', async () => {
  const form = openSignUp();
  fireEvent.press(form.getByRole('button', {name: /^Fecha de nacimiento/}));
  const card = getShownRoute();
  expect(card?.name).toBe('Modal');

  const wheels = render(<>{card?.params?.content}</>);
  // The form checks its values a moment later.
  await act(async () => fireEvent.press(wheels.getByRole('button', {name: 'Guardar'})));

  expect(form.getByRole('button', {name: /10\/03\/2025/})).toBeTruthy();
  expect(getShownRoute()?.name).toBe('SignUp');
});
