import {useRef} from 'react';
import {ScrollView, StyleSheet} from 'react-native';

import type {PresetTip, TipChoice} from '@/app/components/tips/tips';
import {spacingTokens} from '@/app/styles';
import {useStableCallback} from '@/app/useStableCallback';
import {TIP_TYPES} from '@/config/country';

import {strings} from '../../texts';

import {CustomTipInput} from './CustomTipInput';
import {TipOption} from './TipOption';
import {TIP_SELECTOR_WIDTH} from './styles';

interface Props {
  choices: readonly TipChoice[];
  selectedId?: string;
  onSelect: (preset: PresetTip) => void;
}

export const TipSelector = ({choices, selectedId, onSelect}: Props) => {
  const row = useRef<ScrollView>(null);

  const scrollTo = (index: number) =>
    row.current?.scrollTo({x: index * (TIP_SELECTOR_WIDTH / choices.length), animated: true});

  const handlePress = useStableCallback((preset: PresetTip, index: number) => {
    scrollTo(index);
    onSelect(preset);
  });

  return (
    <ScrollView
      aria-label={strings.TIP()}
      bounces={false}
      contentContainerStyle={styles.content}
      horizontal
      keyboardShouldPersistTaps="handled"
      ref={row}
      role="radiogroup"
      showsHorizontalScrollIndicator={false}
      style={styles.row}
    >
      {choices.map((choice, index) =>
        choice.type === TIP_TYPES.INPUT ? (
          <CustomTipInput isSelected={choice.id === selectedId} key={choice.id} onPress={() => scrollTo(index)} />
        ) : (
          <TipOption
            index={index}
            isSelected={choice.id === selectedId}
            key={choice.id}
            onPress={handlePress}
            preset={choice}
          />
        ),
      )}
    </ScrollView>
  );
};

const {SPACING_XXS} = spacingTokens;

// The padding leaves room for the chosen button's shadow.
const styles = StyleSheet.create({
  row: {marginHorizontal: -SPACING_XXS},
  content: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: SPACING_XXS,
    // On iOS the page scrolls to the field only if this row is wider than its frame: otherwise the keyboard library takes
    // the row for the page.
    marginRight: -1,
    padding: SPACING_XXS,
  },
});
