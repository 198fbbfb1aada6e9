import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Formik, type FormikConfig} from 'formik';

import '@/config/i18n';
import {fieldsValidation, validateWith} from '@/utils/validation';

import {FormField} from './TextField';
import {withFormikField} from './withFormikField';

// Freezes the fields' animations: only their final state matters here.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const values = {name: '', email: '', password: ''};

const renderForm = (fields: React.ReactNode, config: Partial<FormikConfig<typeof values>> = {}) => {
  const onSubmit = jest.fn();
  render(
    <Formik initialValues={values} onSubmit={onSubmit} {...config}>
      {fields}
    </Formik>,
  );
  return onSubmit;
};

const edit = (label: string, event: string, ...payload: unknown[]) =>
  act(async () => void fireEvent(screen.getByLabelText(label), event, ...payload));

it("shows a field's error after blur, and clears it once the value is corrected", async () => {
  renderForm(<FormField name="name" placeholder="Nombre" />, {validate: validateWith(fieldsValidation(['name']))});

  await edit('Nombre', 'changeText', 'An');
  expect(screen.queryByText('Debe tener al menos 3 caracteres')).toBeNull();
  await edit('Nombre', 'blur');
  expect(screen.getByText('Debe tener al menos 3 caracteres')).toBeTruthy();
  await edit('Nombre', 'changeText', 'Ana');
  expect(screen.queryByText('Debe tener al menos 3 caracteres')).toBeNull();
});

it("shows the back end's error until the form has one of its own", async () => {
  renderForm(<FormField error="Ya existe una cuenta" invalid name="email" placeholder="Email" />, {
    validate: validateWith(fieldsValidation(['email'])),
  });
  expect(screen.getByText('Ya existe una cuenta')).toBeTruthy();

  await edit('Email', 'changeText', 'ana');
  expect(screen.queryByText('Ya existe una cuenta')).toBeNull();
  expect(screen.getByText('El email es inválido')).toBeTruthy();
});

it('strips spaces from a field that disallows them, and reports what was typed', async () => {
  const onChange = jest.fn();
  renderForm(<FormField avoidSpaces name="password" onChange={onChange} placeholder="Contraseña" />);

  await edit('Contraseña', 'changeText', 'a b');

  expect(screen.getByLabelText('Contraseña').props.value).toBe('ab');
  expect(onChange).toHaveBeenCalledWith('a b');
});

it('changes nothing in a full field when a character is typed anywhere in it', async () => {
  renderForm(<FormField format={text => text.replace(/\D/g, '').slice(0, 4)} name="name" placeholder="Código" />);
  const enter = async (text: string) => {
    await edit('Código', 'changeText', text);
    return screen.getByLabelText('Código').props.value;
  };

  expect(await enter('12-3')).toBe('123');
  expect(await enter('1023')).toBe('1023');
  expect(await enter('19023')).toBe('1023');
  expect(await enter('5-6 78')).toBe('5678');
});

it('trims when editing ends, not while typing', async () => {
  renderForm(<FormField applyTrim name="name" placeholder="Nombre" />);

  await edit('Nombre', 'changeText', ' Ana ');
  expect(screen.getByLabelText('Nombre').props.value).toBe(' Ana ');
  await edit('Nombre', 'endEditing', {nativeEvent: {text: ' Ana '}});
  expect(screen.getByLabelText('Nombre').props.value).toBe('Ana');
});

it('re-renders only the field that is typed in, and calls the latest handlers of the others', async () => {
  const onRender = jest.fn();
  const Spy = withFormikField((props: {value?: string; onSave?: () => void}) => {
    onRender(props);
    return null;
  });
  const onSave = jest.fn();
  render(
    <Formik initialValues={values} onSubmit={jest.fn()}>
      {form => (
        <>
          <FormField name="name" placeholder="Nombre" />
          <Spy name="email" onSave={() => onSave(form.values.name)} />
        </>
      )}
    </Formik>,
  );
  await edit('Nombre', 'changeText', 'Ana');

  expect(onRender).toHaveBeenCalledTimes(1);
  onRender.mock.calls[0][0].onSave();
  expect(onSave).toHaveBeenCalledWith('Ana');
});
