import DateTimePicker, {DateTimePickerAndroid} from '@react-native-community/datetimepicker';
import {useEffect, useEffectEvent} from 'react';
import {Platform} from 'react-native';

import {COUNTRY_LANGUAGE} from '@/config/country';

import type {DatePickerProps} from './DatePicker.types';

const Wheels = ({onChange, ...props}: DatePickerProps) => (
  <DateTimePicker
    {...props}
    display="spinner"
    locale={COUNTRY_LANGUAGE}
    mode="date"
    onDismiss={() => onChange()}
    onValueChange={(_event, date) => onChange(date)}
    // The app has no dark theme for the wheels to follow.
    themeVariant="light"
  />
);

// Opens once. The library's component would reopen the dialog for each new callback or value, and reset its wheels.
const Dialog = ({onChange, ...props}: DatePickerProps) => {
  const report = useEffectEvent(onChange);
  const getProps = useEffectEvent(() => props);

  useEffect(() => {
    DateTimePickerAndroid.open({
      ...getProps(),
      display: 'spinner',
      mode: 'date',
      onDismiss: () => report(),
      onValueChange: (_event, date) => report(date),
    });
    return () => void DateTimePickerAndroid.dismiss('date');
  }, []);

  return null;
};

/** Inline wheels on iOS, which report each turn; on Android a dialog that opens at once and reports one choice. */
export const DatePicker = Platform.OS === 'android' ? Dialog : Wheels;
