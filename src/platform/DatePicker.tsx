import dayjs from 'dayjs';
import {type CSSProperties, type FormEvent, useLayoutEffect, useRef} from 'react';

import {COUNTRY_LANGUAGE} from '@/config/country';
import {strings} from '@/config/texts/app';

import type {DatePickerProps} from './DatePicker.types';
import {dialogStyles} from './dialogStyles';

const label = {es: 'Fecha', pt: 'Data'}[COUNTRY_LANGUAGE];

const styles = {
  dialog: {...dialogStyles.dialog, padding: 24},
  // Like the fields of the app's forms that have a value.
  input: {
    boxSizing: 'border-box',
    width: 232,
    height: 53,
    padding: '0 10px',
    border: '2px solid #93a709',
    borderRadius: 5,
    outlineColor: '#93a709',
    font: 'inherit',
    color: 'inherit',
    accentColor: '#2d5d2a',
  },
} satisfies Record<string, CSSProperties>;

/** Formats a local date as the value of a date input. */
const toFieldValue = (date: Date) => dayjs(date).format('YYYY-MM-DD');

/** A date input in a dialog that opens at once. A half-typed year is a valid date too, so only the button submits it. */
export const DatePicker = ({value, minimumDate, maximumDate, onChange}: DatePickerProps) => {
  const dialog = useRef<HTMLDialogElement>(null);
  const input = useRef<HTMLInputElement>(null);

  useLayoutEffect(() => {
    const shown = dialog.current;
    shown?.showModal();
    // Closing restores the previous focus.
    return () => shown?.close();
  }, []);

  const confirm = (event: FormEvent) => {
    event.preventDefault();
    if (input.current) onChange(dayjs(input.current.value).toDate());
  };

  return (
    <dialog
      aria-label={label}
      onCancel={event => {
        event.preventDefault();
        onChange();
      }}
      onClick={event => event.target === event.currentTarget && onChange()}
      ref={dialog}
      style={styles.dialog}
    >
      <form onSubmit={confirm}>
        <input
          aria-label={label}
          defaultValue={toFieldValue(value)}
          max={toFieldValue(maximumDate)}
          min={toFieldValue(minimumDate)}
          ref={input}
          required
          style={styles.input}
          type="date"
        />
        <div style={dialogStyles.buttons}>
          <button onClick={() => onChange()} style={dialogStyles.button} type="button">
            {strings.CANCEL_NAVIGATION()}
          </button>
          <button style={{...dialogStyles.button, ...dialogStyles.confirm}} type="submit">
            {strings.CONFIRM_NAVIGATION()}
          </button>
        </div>
      </form>
    </dialog>
  );
};
