import {useState} from 'react';

import {isIos} from '@/config/device';
import {lastYear, oldDate} from '@/utils/dates';

import {DatePickerModal} from './DatePickerModal';

export {DatePickerModal} from './DatePickerModal';

export const DATE_PICKER_EVENT_TYPE = {SET: 'set', DISMISS: 'dismiss'} as const;

export type DatePickerEventType = (typeof DATE_PICKER_EVENT_TYPE)[keyof typeof DATE_PICKER_EVENT_TYPE];

interface Props {
  show?: boolean;
  /** Where the picker starts. */
  date?: Date;
  /** Called with a date only when one was chosen. */
  onChange?: (event: DatePickerEventType, date?: Date) => void;
}

const appStart = new Date();

const within = (date: Date, earliest: Date, latest: Date) => {
  if (date < earliest) return earliest;
  return date > latest ? latest : date;
};

/**
 * The JavaScript engine goes by today's time zone, and the phone's picker by that of the chosen year. At noon, the hour
 * between the two leaves the day the same.
 */
const atLocalNoon = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);

/** The picked local day at noon UTC, since the app formats birth dates in UTC. */
const atNoon = (date: Date) => new Date(Date.UTC(date.getFullYear(), date.getMonth(), date.getDate(), 12));

export const BirthdatePicker = ({show, date = appStart, onChange}: Props) => {
  const [chosen, setChosen] = useState(() => atLocalNoon(date));
  const minimumDate = oldDate();
  const maximumDate = lastYear();
  // Without a stored date the picker starts at today, which isn't a valid birth date, so saving it unchanged uses the
  // latest allowed one.
  const shownDate = within(chosen, minimumDate, maximumDate);

  const handleChange = (picked?: Date) => {
    if (!picked) return onChange?.(DATE_PICKER_EVENT_TYPE.DISMISS);
    setChosen(picked);
    // The wheels report every change, so there the save button confirms the choice.
    if (!isIos) onChange?.(DATE_PICKER_EVENT_TYPE.SET, atNoon(picked));
  };

  return (
    <DatePickerModal
      date={shownDate}
      maximumDate={maximumDate}
      minimumDate={minimumDate}
      onChange={handleChange}
      onPress={() => onChange?.(DATE_PICKER_EVENT_TYPE.SET, atNoon(shownDate))}
      show={show}
      showSaveButton={isIos}
    />
  );
};

/** Parses a form's "DD/MM/YYYY" as local midnight; now, if the form has no date. */
export const getCurrentDatePicker = (date?: string | null): Date => {
  const [, day, month, year] = date?.match(/^(\d{2})\/(\d{2})\/(\d{4})$/) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date();
};
