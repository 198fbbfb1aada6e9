import {createRef, type RefObject, useState} from 'react';
import {Keyboard, type TextInput} from 'react-native';

interface Form<Values> {
  values: Values;
  submitForm: () => Promise<unknown>;
}

/** The refs of a form's text inputs, from top to bottom, and a submit handler that focuses the first invalid one. */
export const useFormInputs = <Name extends string, Values>(
  {values, submitForm}: Form<Values>,
  names: readonly Name[],
  validate: (values: Values) => Partial<Record<Name, unknown>>,
) => {
  const [inputs] = useState(
    () => Object.fromEntries(names.map(name => [name, createRef()])) as Record<Name, RefObject<TextInput | null>>,
  );
  const focus = (name: Name) => inputs[name].current?.focus();

  const submit = () => {
    // The invalid field may be out of view, and a screen reader reads the error with its field.
    const errors = validate(values);
    const wrong = names.find(name => errors[name]);
    if (wrong) focus(wrong);
    // What else is missing, such as the consent, stands below the last input.
    else Keyboard.dismiss();
    void submitForm();
  };

  return {inputs, focus, submit};
};
