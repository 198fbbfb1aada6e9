import {act, fireEvent, render, screen} from '@testing-library/react-native';
import {Formik} from 'formik';

import {CustomText} from '@/app/components/CustomText';

import {SwitchFormField, SwitchField} from '.';

const consent = () => screen.getByRole('switch', {name: 'Acepto las Políticas'});
const label = (
  <CustomText>
    Acepto las <CustomText>Políticas</CustomText>
  </CustomText>
);

it("labels the switch with what is agreed to, and keeps the customer's choice", () => {
  const onChange = jest.fn();
  const field = (value: boolean) => (
    <SwitchField onChange={onChange} value={value}>
      {label}
    </SwitchField>
  );
  render(field(true));
  expect(consent().props.value).toBe(true);
  screen.rerender(field(false));
  expect(consent().props.value).toBe(true);

  fireEvent(consent(), 'valueChange', false);
  expect(consent().props.value).toBe(false);
  expect(onChange).toHaveBeenCalledWith(false);
});

it('shows the value that will be sent after the form is reset', async () => {
  const form = (accepted: boolean, phone: string) => (
    <Formik enableReinitialize initialValues={{accepted, phone}} onSubmit={jest.fn()}>
      <SwitchFormField name="accepted">{label}</SwitchFormField>
    </Formik>
  );
  render(form(true, '+56'));
  await act(async () => void fireEvent(consent(), 'valueChange', false));
  expect(consent().props.value).toBe(false);

  await act(async () => screen.rerender(form(true, '+56912345678')));
  expect(consent().props.value).toBe(true);
});
