export interface DatePickerProps {
  value: Date;
  minimumDate: Date;
  maximumDate: Date;
  /** Without a date the picker was closed and nothing chosen. */
  onChange: (date?: Date) => void;
}
