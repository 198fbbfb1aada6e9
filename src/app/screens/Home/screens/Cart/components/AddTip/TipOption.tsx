import {memo} from 'react';

import {Text} from '@/app/components/Text';
import {useCountedPrice} from '@/app/components/TotalPriceButton/useCountedPrice';
import {Touchable} from '@/app/components/Touchable';
import {formatTip, type PresetTip, stackWords} from '@/app/components/tips/tips';
import {TIP_TYPES} from '@/config/country';
import {formatPercentage} from '@/utils/format';

import {optionStyles} from './styles';
import {strings} from './texts';

interface Props {
  preset: PresetTip;
  index: number;
  isSelected: boolean;
  onPress: (preset: PresetTip, index: number) => void;
}

const oneLine = {numberOfLines: 1, ellipsizeMode: 'tail'} as const;

const CountedTip = ({amount}: {amount: number}) => useCountedPrice(amount, {format: formatTip, from: 0});

export const TipOption = memo(function TipOption({preset, index, isSelected, onPress}: Props) {
  const {type, value, amount} = preset;
  const percentage = value && type === TIP_TYPES.PERCENTAGE ? formatPercentage(value) : '';
  const textStyle = [optionStyles.text, isSelected && optionStyles.selectedText];

  return (
    <Touchable
      accessibilityLabel={value ? `${percentage} ${formatTip(amount)}`.trim() : strings.NOT_NOW()}
      accessibilityRole="radio"
      activeOpacity={1}
      aria-checked={isSelected}
      onPress={() => onPress(preset, index)}
      style={[optionStyles.option, isSelected && optionStyles.selected]}
    >
      {!!percentage && (
        <Text xxsBodyBold style={textStyle}>
          {percentage}
        </Text>
      )}
      {value ? (
        <Text xxsBody xxsBodyBold={!percentage} style={textStyle} textProps={oneLine}>
          <CountedTip amount={amount} />
        </Text>
      ) : (
        <Text xxsBody style={textStyle}>
          {stackWords(strings.NOT_NOW())}
        </Text>
      )}
    </Touchable>
  );
});
