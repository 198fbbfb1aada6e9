import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {spacingTokens} from '@/app/styles';

import {SmileFace} from './SmileFace';
import {TipDropdown} from './TipDropdown';
import {TipSelector} from './TipSelector';
import {strings} from './texts';
import {useTip} from './useTip';

interface Props {
  /** Renders one field that opens a list, in place of the row of buttons. */
  isBuyWithOneClick?: boolean;
  /** The list can't be opened. */
  disabled?: boolean;
}

/** Picks the courier's tip. Render it only while `shouldUseTipSelector` holds. */
export const AddTip = memo(function AddTip({isBuyWithOneClick = false, disabled}: Props) {
  const {choices, position, selectedId, selectPreset} = useTip();

  if (isBuyWithOneClick) {
    return <TipDropdown choices={choices} disabled={disabled} onSelect={selectPreset} selectedId={selectedId} />;
  }

  return (
    <View style={styles.section}>
      <View style={styles.row}>
        <SmileFace position={position} />
        <Text xxsBody style={styles.description}>
          {strings.TIP_DESCRIPTION()}
        </Text>
      </View>
      <TipSelector choices={choices} onSelect={selectPreset} selectedId={selectedId} />
    </View>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM} = spacingTokens;

const styles = StyleSheet.create({
  section: {gap: SPACING_XXS, marginTop: SPACING_XS},
  row: {flexDirection: 'row', alignItems: 'center', gap: SPACING_SM},
  description: {flex: 1},
});
