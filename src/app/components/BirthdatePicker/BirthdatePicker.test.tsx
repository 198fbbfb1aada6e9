import {act, fireEvent, render, screen} from '@testing-library/react-native';

import '@/config/i18n';
import type {DatePickerProps} from '@/platform/DatePicker.types';
import {dateFormat, localDateFormat} from '@/utils/dates';
import {inTimeZone} from '@test/inTimeZone';

import {BirthdatePicker, getCurrentDatePicker} from '.';

let mockPicker: DatePickerProps;
jest.mock('@/platform/DatePicker', () => ({
  DatePicker: (props: DatePickerProps) => {
    mockPicker = props;
    return null;
  },
}));

beforeEach(() => jest.useFakeTimers({now: new Date('2026-03-10T15:00:00Z')}));
afterEach(() => jest.useRealTimers());

it('reports the day selected on the wheels once it is saved', () => {
  const onChange = jest.fn();
  render(<BirthdatePicker date={getCurrentDatePicker('05/11/1987')} onChange={onChange} show />);
  expect(localDateFormat(mockPicker.value)).toBe('05/11/1987');

  act(() => mockPicker.onChange(new Date(1990, 0, 31)));
  expect(onChange).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', {name: 'Guardar'}));

  const [event, date] = onChange.mock.calls[0];
  expect(event).toBe('set');
  expect(dateFormat(date)).toBe('31/01/1990');
});

it('starts at the chosen day also if that year had no summer time, as the phone knows and the engine does not', () => {
  render(<BirthdatePicker date={getCurrentDatePicker('15/07/1960')} show />);
  const anHourEarlier = mockPicker.value.getTime() - 3_600_000;
  expect(localDateFormat(anHourEarlier)).toBe('15/07/1960');
});

it("doesn't save today as a birth date", () => {
  const onChange = jest.fn();
  render(<BirthdatePicker date={getCurrentDatePicker('')} onChange={onChange} show />);
  fireEvent.press(screen.getByRole('button', {name: 'Guardar'}));
  expect(dateFormat(onChange.mock.calls[0][1])).toBe('10/03/2025');
});

it.each([
  ['America/Santiago', '23:30'],
  ['Europe/Madrid', '00:30'],
])('takes the day that the customer in %s picks at %s', (zone, time) =>
  inTimeZone(zone, `2026-03-10T${time}`, () => {
    const onChange = jest.fn();
    render(<BirthdatePicker onChange={onChange} show />);
    act(() => mockPicker.onChange(new Date(`1990-01-31T${time}`)));
    fireEvent.press(screen.getByRole('button', {name: 'Guardar'}));

    const picked = dateFormat(onChange.mock.calls[0][1]);
    expect(picked).toBe('31/01/1990');
    expect(getCurrentDatePicker(picked)).toEqual(new Date(1990, 0, 31));
  }),
);
