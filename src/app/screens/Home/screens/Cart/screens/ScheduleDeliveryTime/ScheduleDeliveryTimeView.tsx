import {useState} from 'react';
import {ScrollView, StyleSheet, View} from 'react-native';

import {BottomInset} from '@/app/components/BottomInset';
import {CustomCheckboxList} from '@/app/components/CustomCheckboxList';
import type {DrawingComponent} from '@/app/components/Drawing';
import {IconButton} from '@/app/components/IconButton';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {WheelSheet} from '@/app/components/WheelPicker/WheelSheet';
import {colors, spacingTokens} from '@/app/styles';
import type {ScheduledDay} from '@/utils/addresses';
import AngleDown from '@drawings/ic_angle_down_grey.svg';
import Calendar from '@drawings/ic_calendar.svg';
import Time from '@drawings/ic_time.svg';

import {strings} from './texts';

interface Props {
  days: readonly ScheduledDay[];
  /** The ids of the days that have a window. */
  enabledDays: readonly number[];
  dayId?: number;
  /** The windows of the chosen day. */
  windows: readonly string[];
  window?: string;
  onDayChange: (id: number) => void;
  onWindowChange: (index: number) => void;
  onSubmit: () => void;
}

const Heading = ({Image, title}: {Image: DrawingComponent; title: string}) => (
  <View style={styles.heading}>
    <Image size={26} />
    <Text xsBodyBold textProps={{role: 'heading'}}>
      {title}
    </Text>
  </View>
);

export const ScheduleDeliveryTimeView = ({days, enabledDays, dayId, windows, window, ...actions}: Props) => {
  const [isPicking, setPicking] = useState(false);
  const items = days.map(({id, name}) => ({id, name, option: String(id)}));

  return (
    <BottomInset style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <Heading Image={Calendar} title={strings.CHOOSE_DAY_SUBTITLE()} />
        <CustomCheckboxList
          checkboxContainerStyle={styles.day}
          enabledItems={enabledDays.map(String)}
          items={items}
          onChange={(_priceFlag, [day]) => day && actions.onDayChange(day.id)}
          selected={items.filter(({id}) => id === dayId)}
        />
        <Heading Image={Time} title={strings.CHOOSE_TIME_SUBTITLE()} />
        <Touchable aria-expanded={isPicking} onPress={() => setPicking(true)} style={styles.field}>
          <Text grey300={!window}>{window ?? strings.CHOOSE_TIME_PLACEHOLDER()}</Text>
          <AngleDown size={14} />
        </Touchable>
      </ScrollView>
      <IconButton
        large
        primary
        disabled={!window}
        onPress={() => actions.onSubmit()}
        style={styles.button}
        title={strings.SUBMIT()}
      />
      <WheelSheet
        accessibilityLabel={strings.CHOOSE_TIME_SUBTITLE()}
        cancelTitle={strings.CANCEL()}
        confirmTitle={strings.CONFIRM()}
        initialIndex={Math.max(windows.indexOf(window ?? ''), 0)}
        onCancel={() => setPicking(false)}
        onConfirm={index => {
          actions.onWindowChange(index);
          setPicking(false);
        }}
        options={windows}
        visible={isPicking}
      />
    </BottomInset>
  );
};

const {SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  screen: {flex: 1},
  content: {gap: SPACING_SM, padding: SPACING_MD},
  heading: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XS},
  day: {width: '33.33%', marginBottom: SPACING_XS},
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 52,
    paddingHorizontal: SPACING_SM,
    borderWidth: 1,
    borderRadius: 5,
    borderColor: colors.grey100,
  },
  button: {margin: SPACING_MD},
});
