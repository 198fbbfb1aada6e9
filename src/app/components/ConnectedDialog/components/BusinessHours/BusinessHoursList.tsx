import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';
import type {Schedule} from '@/store/delivery/schedules';

type Hours = Pick<Schedule, 'startDay' | 'endDay' | 'range'>;

interface Props {
  data: readonly Hours[];
  style?: StyleProp<ViewStyle>;
  rangesStyle?: StyleProp<TextStyle>;
}

const BusinessHoursRow = ({startDay, endDay, range, rangesStyle}: Hours & Pick<Props, 'rangesStyle'>) => (
  <View accessible style={styles.row}>
    <Text xxsBodyBold style={styles.days}>
      {endDay ? `${startDay} - ${endDay}` : startDay}
    </Text>
    <Text xxsBody style={[styles.range, rangesStyle]}>
      {range}
    </Text>
  </View>
);

/** A store's hours, with a row for each run of days that share them. */
export const BusinessHoursList = ({data, style, rangesStyle}: Props) => (
  <View style={[styles.list, style]}>
    {data.map(hours => (
      <BusinessHoursRow {...hours} key={hours.startDay} rangesStyle={rangesStyle} />
    ))}
  </View>
);

const styles = StyleSheet.create({
  list: {maxWidth: '100%', gap: spacingTokens.SPACING_XXS},
  row: {flexDirection: 'row'},
  days: {width: 76},
  range: {flexShrink: 1},
});
