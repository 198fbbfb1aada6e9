import {StyleSheet, View} from 'react-native';

import {IconButton} from '@/app/components/IconButton';
import {isIos} from '@/config/device';
import {strings} from '@/config/texts/app';
import {DatePicker} from '@/platform/DatePicker';

interface Props {
  show?: boolean;
  /** The shown date. */
  date: Date;
  minimumDate: Date;
  maximumDate: Date;
  showSaveButton: boolean;
  /** Called without a date when the picker was closed and nothing chosen. */
  onChange: (date?: Date) => void;
  /** The save button's action. */
  onPress: () => void;
}

/** The system's own date picker. */
export const DatePickerModal = ({show = false, date, showSaveButton, onPress, ...bounds}: Props) =>
  show && (
    <View style={isIos && styles.container}>
      <DatePicker {...bounds} value={date} />
      {showSaveButton && <IconButton large primary onPress={onPress} style={styles.button} title={strings.SAVE()} />}
    </View>
  );

const styles = StyleSheet.create({
  container: {padding: 24, paddingBottom: 35},
  button: {marginTop: 24},
});
