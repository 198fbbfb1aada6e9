import {useFormikContext} from 'formik';
import {type ComponentType, memo, useMemo} from 'react';
import type {NativeSyntheticEvent} from 'react-native';

import {useStableCallback} from '@/app/useStableCallback';

type Handler = (...values: never[]) => unknown;
type Handlers = Record<string, Handler>;

/** What a field gets from the surrounding form. */
type Bound = 'value' | 'onEndEditing';

type FormFieldProps<FieldProps> = Omit<FieldProps, Bound | 'onChange'> & {
  /** The key of the value in the form. */
  name: string;
  /** Shown when the form has no error for the field, for example an error from the back end. */
  error?: string;
  invalid?: boolean;
  /** Called with what was typed. */
  onChange?: FieldProps extends {onChange?: infer OnChange} ? OnChange : never;
  onBlur?: () => void;
  avoidSpaces?: boolean;
  /** Turns what was typed, pasted or filled in into the value. */
  format?: (text: string) => string;
  /** Trims the text when editing ends. */
  applyTrim?: boolean;
};

/** `useStableCallback` for a record of handlers. */
const useStableHandlers = (handlers: Handlers): Handlers => {
  const call = useStableCallback((name: string, values: never[]) => handlers[name]?.(...values));
  const names = Object.keys(handlers).join();
  return useMemo(
    () => Object.fromEntries(names.split(',').map(name => [name, (...values: never[]) => call(name, values)])),
    [call, names],
  );
};

const handlersOf = (props: object): Handlers =>
  Object.fromEntries(
    Object.entries(props).filter(([name, prop]) => /^on[A-Z]/.test(name) && typeof prop === 'function'),
  );

const isOneCharacterMore = (text: string, value: string) =>
  text.length === value.length + 1 &&
  [...value, ''].some((_character, index) => text.slice(0, index) + text.slice(index + 1) === value);

/**
 * A character that is typed into a full field changes nothing, as with `maxLength`. Formatted, it would push out the last
 * one. A field is full when it drops what is added at its end.
 */
const formatInput = (text: string, value: unknown, format: (text: string) => string) =>
  typeof value === 'string' && isOneCharacterMore(text, value) && format(`${value}0`) === value ? value : format(text);

const withoutSpaces = (text: string) => text.replace(/\s/g, '');

/** Binds a field to the surrounding form by its name. It re-renders only when its own value or state changes. */
export const withFormikField = <FieldProps extends object>(Field: ComponentType<FieldProps>) => {
  const MemoizedField = memo(Field) as unknown as ComponentType<Record<string, unknown>>;

  const FormField = ({
    name,
    error,
    invalid,
    avoidSpaces,
    format = avoidSpaces ? withoutSpaces : undefined,
    applyTrim,
    ...props
  }: FormFieldProps<FieldProps>) => {
    const form = useFormikContext<Record<string, unknown>>();
    const {onChange, onBlur} = props as {onChange?: (value: unknown) => void; onBlur?: () => void};
    const formError = form.errors[name];

    const handlers = useStableHandlers({
      ...handlersOf(props),
      onChange: (value: unknown) => {
        void form.setFieldValue(
          name,
          format && typeof value === 'string' ? formatInput(value, form.values[name], format) : value,
        );
        onChange?.(value);
      },
      onBlur: () => {
        void form.setFieldTouched(name);
        onBlur?.();
      },
      onEndEditing: ({nativeEvent}: NativeSyntheticEvent<{text: string}>) => {
        if (applyTrim) void form.setFieldValue(name, nativeEvent.text.trim());
      },
    });

    return (
      <MemoizedField
        {...props}
        {...handlers}
        value={form.values[name]}
        error={formError ?? error}
        invalid={Boolean(form.touched[name] && formError) || Boolean(invalid)}
      />
    );
  };
  return FormField;
};
