import {fireEvent, render, screen} from '@testing-library/react-native';
import {useState} from 'react';
import {Keyboard, Text} from 'react-native';

import '@/config/i18n';

import {CodeInput, isCodeMismatch} from '.';

const field = () => screen.getByLabelText('Código de verificación');
const type = (text: string) => fireEvent.changeText(field(), text);

it('reports each complete code once, after the keyboard is dismissed', () => {
  const order: string[] = [];
  jest.spyOn(Keyboard, 'dismiss').mockImplementation(() => void order.push('dismiss'));
  const onFulfill = (code: string) => void order.push(code);
  render(<CodeInput onFulfill={onFulfill} />);

  for (const text of ['1', '12', '123', '1234', '12345', '123456', '1234567']) type(text);
  screen.rerender(<CodeInput onFulfill={code => onFulfill(code)} />);
  expect(order).toEqual(['dismiss', '123456']);

  type('12345');
  type('123459');
  expect(order.slice(2)).toEqual(['dismiss', '123459']);
});

it.each([
  ['as a message groups it', '', '123 456', '123456'],
  ['with dashes and spaces around', '', ' 12-34–56\n', '123456'],
  ['behind a wrong one', '654321', '654321123-456', '123456'],
  ['behind the beginning of one', '12', '12123456', '123456'],
])('takes a code that is pasted %s', (_how, before, text, code) => {
  const onFulfill = jest.fn();
  render(<CodeInput onFulfill={onFulfill} />);
  if (before) type(before);
  onFulfill.mockClear();

  type(text);

  expect(onFulfill.mock.calls).toEqual([[code]]);
  expect(field().props.value).toBe(code);
});

it('shows a controlled code, and clears with it', () => {
  const Parent = () => {
    const [code, setCode] = useState('');
    return (
      <>
        <CodeInput code={code} onFulfill={() => {}} setCode={setCode} />
        <Text onPress={() => setCode('')}>Vaciar</Text>
      </>
    );
  };
  render(<Parent />);
  type('123');
  expect(field().props.value).toBe('123');

  fireEvent.press(screen.getByText('Vaciar'));

  expect(field().props.value).toBe('');
});

const INVALID = 'El código introducido es inválido, intente nuevamente';
const FAILED = 'Hubo un error en la verificación, intente nuevamente.';

it.each([
  [{error: 'CodeMismatchException'}, INVALID],
  [{error: 'ExpiredCodeException'}, FAILED],
  [{error: 'CodeMismatchException', errorMessage: 'Sin intentos'}, 'Sin intentos'],
  [{error: '', errorMessage: ''}, undefined],
])('says what is wrong: %j', (errors, message) => {
  render(<CodeInput {...errors} onFulfill={() => {}} />);

  expect(field().props.accessibilityHint || undefined).toBe(message);
  if (message) expect(screen.getByText(message)).toBeTruthy();
});

it("doesn't mistake an error object for a wrong code", () => {
  expect(isCodeMismatch({code: 'CodeMismatchException'})).toBe(false);
});
