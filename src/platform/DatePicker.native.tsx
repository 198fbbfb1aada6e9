import DateTimePicker from '@react-native-community/datetimepicker';

import {COUNTRY_LANGUAGE} from '@/config/country';

import type {DatePickerProps} from './DatePicker.types';

/** On iOS, inline wheels that report every change; on Android, a dialog that opens at once and reports one choice. */
export const DatePicker = ({onChange, ...props}: DatePickerProps) => (
  <DateTimePicker
    {...props}
    display="spinner"
    locale={COUNTRY_LANGUAGE}
    mode="date"
    onDismiss={() => onChange()}
    onValueChange={(_event, date) => onChange(date)}
    // The app has no dark theme.
    themeVariant="light"
  />
);
