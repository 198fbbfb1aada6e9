import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {useTip} from '@/app/components/tips/useTip';
import {spacingTokens} from '@/app/styles';

import {SmileFace} from './SmileFace';
import {TipSelector} from './TipSelector';
import {strings} from './texts';

/** Picks the courier's tip from a row of buttons. `TipDropdown` is the compact form, for one-click buy. */
export const AddTip = memo(function AddTip() {
  const {choices, position, selectedId, selectPreset} = useTip();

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
