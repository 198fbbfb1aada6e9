import {act, fireEvent, screen} from '@testing-library/react-native';
import type {ReactTestInstance} from 'react-test-renderer';

import {showAlert, showSystemAlert} from '@/platform/alert';
import store from '@/store';
import {startHostedSignIn} from '@/store/auth/service';
import settings from '@/store/settings/actions';
import {getShownRoute, openScreen} from '@test/openScreen';
import {rawAction} from '@test/rawAction';

import Login from '.';

jest.mock('@/platform/alert', () => ({showAlert: jest.fn(), showSystemAlert: jest.fn()}));
jest.mock('@/store/auth/service', () => ({
  ...jest.requireActual('@/store/auth/service'),
  startHostedSignIn: jest.fn(),
}));

const openLogin = () => openScreen('Login', Login, {});

const fail = (problem: unknown) =>
  act(() => void store.dispatch(rawAction('@@AUTH/LOGIN_FAILURE', 'currentUser', problem)));

// The form checks its values a moment later.
const type = (field: ReactTestInstance, text: string) => act(async () => fireEvent.changeText(field, text));

const fields = () => [screen.getByLabelText('Email'), screen.getByLabelText('Contraseña')];

beforeEach(() => {
  jest.clearAllMocks();
  jest.useFakeTimers();
});
afterEach(() => {
  fail(null);
  jest.useRealTimers();
});

it.each(['NotAuthorizedException', 'UserNotFoundException'])(
  'shows the same error for a wrong password and an unknown e-mail, until something is typed: %s',
  async code => {
    openLogin();
    const [email, password] = fields() as [ReactTestInstance, ReactTestInstance];
    await type(email, 'ana@example.com');
    await type(password, 'Prueba-123');

    for (const field of [email, password]) {
      fail({code});
      expect(screen.getByText('Email y/o contraseña incorrecta')).toBeTruthy();
      await type(field, 'eva@example.com');
      expect(screen.queryByText('Email y/o contraseña incorrecta')).toBeNull();
    }
  },
);

it.each([
  ['no connection', {code: 'NetworkError'}, showAlert, 'Verifique su conexión a internet'],
  [
    'a rejection that the customer cannot correct',
    {code: 'LimitExceededException'},
    showSystemAlert,
    {title: 'Hubo un error al iniciar sesión', message: 'Por favor intenta más tarde'},
  ],
])('reports %s each time it happens', (_name, problem, alert, message) => {
  fail({...problem});
  openLogin();
  expect(alert).not.toHaveBeenCalled();

  fail({...problem});
  fail({...problem});

  expect(alert).toHaveBeenCalledTimes(2);
  expect(alert).toHaveBeenLastCalledWith(message);
});

it.each(['SERVER_ERROR', {code: 'UserNotConfirmedException'}])(
  'shows nothing for %j, which is reported elsewhere',
  problem => {
    openLogin();
    fail(problem);
    expect(showAlert).not.toHaveBeenCalled();
    expect(showSystemAlert).not.toHaveBeenCalled();
    expect(fields()[1]!.props.accessibilityHint).toBeUndefined();
  },
);

it('takes an e-mail with the blank that a keyboard adds', async () => {
  openLogin();
  await type(fields()[0]!, 'ana@example.com ');
  await act(async () => fireEvent.press(screen.getByRole('button', {name: 'Ingresar'})));

  expect(screen.queryByText('El email es inválido')).toBeNull();
});

it('keeps offering the password reset for an account that needs it', async () => {
  fail({code: 'PasswordResetRequiredException'});
  openLogin();
  expect(screen.queryByText('Debes restablecer tu contraseña')).toBeNull();

  await type(fields()[0]!, 'ana@example.com');
  fireEvent.press(screen.getByRole('link', {name: 'verifica aquí tu cuenta.'}));

  expect(getShownRoute()).toMatchObject({name: 'RecoverPassword', params: {email: 'ana@example.com'}});
});

it('has neither the old password nor an error for whoever comes back with a new one', async () => {
  openLogin();
  const [email, password] = fields() as [ReactTestInstance, ReactTestInstance];
  await type(email, 'ana@example.com');
  await act(async () => fireEvent.press(screen.getByRole('button', {name: 'Ingresar'})));
  expect(screen.getByText('Campo requerido')).toBeTruthy();
  await type(password, 'Olvidada-1');
  fail({code: 'NotAuthorizedException'});

  await act(async () => fireEvent.press(screen.getByText('Olvidé mi contraseña')));
  await act(async () => fireEvent(password, 'blur'));
  await type(email, 'bea@example.com');
  expect(password.props.value).toBe('');
  expect(screen.queryByText(/incorrecta|requerido/)).toBeNull();
});

it.each([false, true])('opens the page of a provider once for two quick presses (without passwords: %s)', isNew => {
  act(() => void store.dispatch(settings.setRemoteConfigValues({show_passwordless: String(isNew)})));
  openLogin();
  const apple = screen.getByRole('button', {name: 'Continuar con Apple'});
  fireEvent.press(apple);
  fireEvent.press(apple);
  expect(startHostedSignIn).toHaveBeenCalledTimes(1);
  expect(startHostedSignIn).toHaveBeenCalledWith('SignInWithApple');

  jest.setSystemTime(Date.now() - 3_600_000);
  jest.advanceTimersByTime(1000);
  fireEvent.press(apple);
  expect(startHostedSignIn).toHaveBeenCalledTimes(2);
});
