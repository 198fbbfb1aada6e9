import {type ComponentProps, memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {ProductOptionItem} from '@/app/components/RadioOption';
import {SquareBox} from '@/app/components/SquareCheckbox';
import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

import type {Row} from '../../rows';

import {PortionPills} from './PortionPills';

export type RowKey = string | number;
export type LabelProps = ComponentProps<typeof Text>;

interface Props extends Row {
  rowKey: RowKey;
  multiOption?: boolean;
  useRadioButton?: boolean;
  checkboxTextProps?: LabelProps;
  onPressCheckbox: (rowKey: RowKey) => void;
  onPressOption: (rowKey: RowKey, quantity: number) => void;
}

export const CustomCheckbox = memo(function CustomCheckbox({
  rowKey,
  name,
  price,
  selected,
  disabled,
  paused,
  portion,
  multiOption,
  useRadioButton,
  checkboxTextProps,
  onPressCheckbox,
  onPressOption,
}: Props) {
  const press = () => onPressCheckbox(rowKey);

  if (useRadioButton) {
    return (
      <ProductOptionItem
        delta={price}
        isDisabled={disabled}
        isSelected={selected}
        onPress={press}
        title={name}
        withContainer={false}
      />
    );
  }

  const tint = [selected && styles.selectedText, disabled && styles.disabledText];

  return (
    <View style={[styles.row, disabled && styles.disabledRow]}>
      <Touchable
        accessibilityRole={multiOption ? 'checkbox' : 'radio'}
        activeOpacity={activeOpacities.DEFAULT}
        aria-checked={selected}
        disabled={disabled || paused}
        onPress={press}
        rejectResponderTermination
        style={styles.line}
      >
        <SquareBox isSelected={selected} />
        <Text xsBody grey500 {...checkboxTextProps} style={[styles.name, checkboxTextProps?.style, tint]}>
          {name}
        </Text>
        {!!price && (
          <Text xxsBodyBold grey300 style={tint}>
            {price}
          </Text>
        )}
      </Touchable>
      {portion && (
        <PortionPills
          disabled={paused}
          name={name}
          onChange={quantity => onPressOption(rowKey, quantity)}
          portion={portion}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  row: {borderBottomWidth: 1, borderBottomColor: colors.grey50},
  disabledRow: {borderBottomColor: colors.lightGray},
  line: {flexDirection: 'row', alignItems: 'center', columnGap: 10, minHeight: 44, paddingVertical: 10},
  name: {flex: 1},
  selectedText: {color: colors.success500},
  disabledText: {color: colors.lightGray},
});
