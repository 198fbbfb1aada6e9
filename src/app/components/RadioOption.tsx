import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';

import {activeOpacities} from './CustomButton';
import {Text} from './Text';
import {Touchable} from './Touchable';

interface Props {
  title: string;
  /** The price difference, as it's shown. */
  delta?: string;
  isSelected?: boolean;
  isDisabled?: boolean;
  onPress: () => void;
  /** Adds the standard margins, unless `customContainerStyle` is given. */
  withContainer?: boolean;
  customContainerStyle?: StyleProp<ViewStyle>;
}

/** One row of a single-choice list. */
export const RadioOption = ({
  title,
  delta,
  isSelected = false,
  isDisabled,
  onPress,
  withContainer = true,
  customContainerStyle,
}: Props) => {
  const selectedColor = isSelected ? colors.success500 : undefined;
  const accent = isDisabled ? colors.moreTranslucentBlack : selectedColor;
  const color = accent ?? colors.grey300;

  return (
    <Touchable
      accessibilityRole="radio"
      activeOpacity={activeOpacities.DEFAULT}
      aria-checked={isSelected}
      disabled={isDisabled}
      onPress={onPress}
      style={[styles.row, customContainerStyle ?? (withContainer && styles.margins)]}
    >
      <View style={[styles.mark, {borderColor: color}]}>
        {isSelected && <View style={[styles.dot, {backgroundColor: color}]} />}
      </View>
      <Text xsBody style={[styles.title, {color}]}>
        {title}
      </Text>
      {!!delta && (
        <Text xxsBodyBold style={[styles.delta, {color}]}>
          {delta}
        </Text>
      )}
      <View style={[styles.line, {backgroundColor: accent ?? colors.grey50}]} />
    </Touchable>
  );
};

export const ProductOptionItem = RadioOption;

const styles = StyleSheet.create({
  row: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 10,
    borderRadius: 10,
  },
  // As a border it would follow the rounded corners.
  line: {position: 'absolute', right: 0, bottom: 0, left: 0, height: 1},
  margins: {marginHorizontal: 20, marginVertical: 5},
  mark: {width: 16, height: 16, alignItems: 'center', justifyContent: 'center', borderRadius: 8, borderWidth: 2},
  dot: {width: 8, height: 8, borderRadius: 4},
  title: {flex: 1, marginHorizontal: 10},
  delta: {marginLeft: 16},
});
