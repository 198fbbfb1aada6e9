import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Keyboard} from 'react-native';

import {TextField} from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const label = () => screen.queryByText('Teléfono', {includeHiddenElements: true});
const send = (event: string) => {
  fireEvent(screen.getByLabelText('Teléfono'), event);
  act(() => jest.advanceTimersByTime(200));
};

it('hides the label of a phone field until there is more than the calling code', () => {
  const field = (value: string) => <TextField placeholder="Teléfono" useValueAsPlaceholder value={value} />;
  render(field('+56'));
  expect(label()).toBeNull();

  send('focus');
  expect(label()).toHaveStyle({fontSize: 12});
  send('blur');
  expect(label()).toBeNull();

  send('focus');
  screen.rerender(field('+56912345678'));
  send('blur');
  expect(label()).toHaveStyle({fontSize: 12});
});

it.each([
  ['lowers the label of a button whose value goes', true, 'blur', 14],
  ['lowers the label of a field that is emptied', false, 'blur', 14],
  ['keeps the label up while the customer deletes the text', false, 'focus', 12],
])('%s', (_name, itsButton, event, fontSize) => {
  const field = (value: string) => <TextField itsButton={itsButton} placeholder="Teléfono" value={value} />;
  render(field('912345678'));
  if (!itsButton) send(event);
  screen.rerender(field(''));
  act(() => jest.advanceTimersByTime(200));
  expect(label()).toHaveStyle({fontSize});
});

it('closes the keyboard with the return key, which has nothing else to do', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss').mockImplementation();
  render(<TextField placeholder="Teléfono" />);

  send('submitEditing');

  expect(dismiss).toHaveBeenCalledTimes(1);
});

it('shows hidden text only when asked, as it is typed, and never to autofill', () => {
  render(<TextField autoComplete="email" placeholder="Contraseña" secureTextEntry showEye value="secret" />);
  const input = screen.getByLabelText('Contraseña');
  expect(input.props).toMatchObject({secureTextEntry: true, autoComplete: 'off'});

  fireEvent.press(screen.getByRole('button', {name: 'Mostrar contraseña'}));
  expect(input.props).toMatchObject({secureTextEntry: false, keyboardType: 'ascii-capable'});
  fireEvent.press(screen.getByRole('button', {name: 'Ocultar contraseña'}));
  expect(input.props.secureTextEntry).toBe(true);
});

it('shows an error only while the field is invalid, and links it to the input', () => {
  render(<TextField error="Campo requerido" placeholder="Nombre" />);
  expect(screen.queryByText('Campo requerido')).toBeNull();

  screen.rerender(<TextField error="Campo requerido" invalid placeholder="Nombre" />);
  expect(screen.getByText('Campo requerido')).toBeTruthy();
  expect(screen.getByLabelText('Nombre').props.accessibilityHint).toBe('Campo requerido');
});

it('deletes once, and not while the deletion is under way', () => {
  const onDelete = jest.fn();
  render(<TextField onDelete={onDelete} showDelete />);
  fireEvent.press(screen.getByRole('button', {name: 'Borrar'}));
  screen.rerender(<TextField loading onDelete={onDelete} showDelete />);
  fireEvent.press(screen.getByRole('button', {name: 'Borrar'}));
  expect(onDelete).toHaveBeenCalledTimes(1);
});
