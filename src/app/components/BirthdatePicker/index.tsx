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

/** At noon a day has the same date here and in UTC, in which the app writes dates. */
const atNoon = (date: Date) => new Date(date.getFullYear(), date.getMonth(), date.getDate(), 12);

export const BirthdatePicker = ({show, date = appStart, onChange}: Props) => {
  const [chosen, setChosen] = useState(date);
  const minimumDate = oldDate();
  const maximumDate = lastYear();
  // Without a stored date the picker starts today, which is nobody's birth date: saving it as it stands takes the last one offered.
  const shownDate = within(chosen, minimumDate, maximumDate);

  const handleChange = (picked?: Date) => {
    if (!picked) return onChange?.(DATE_PICKER_EVENT_TYPE.DISMISS);
    setChosen(picked);
    // The wheels report each turn: there the save button ends the choice.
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

/** The day that a form holds as "DD/MM/YYYY", at midnight here; now, when it holds none. */
export const getCurrentDatePicker = (date?: string | null): Date => {
  const [, day, month, year] = date?.match(/^(\d{2})\/(\d{2})\/(\d{4})$/) ?? [];
  return year ? new Date(Number(year), Number(month) - 1, Number(day)) : new Date();
};
