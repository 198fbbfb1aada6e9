import {StyleSheet, View} from 'react-native';

import {colors} from '@/app/styles';
import {IS_SMALL_DEVICE, IS_SMALL_WINDOW} from '@/config/device';
import type {PizzaSide} from '@/store/pizza/types';
import type {SourceModel} from '@/utils/models';

import {CheckboxButton} from './CheckboxButton';
import {ItemIcon} from './ItemIcon';
import {DOUBLE_OPTION, getDisabledTooltipOptions, OPTIONS} from './sides';

interface Props {
  icon?: SourceModel;
  /** The only side that can be chosen. */
  listSide?: PizzaSide;
  side?: PizzaSide;
  isDouble: boolean;
  canDouble: boolean;
  onSideChange: (side: PizzaSide) => void;
  onDoubleChange: () => void;
}

/** Where an ingredient goes, and whether it is a double portion. */
export const TooltipOptions = ({icon, listSide, side, isDouble, canDouble, onSideChange, onDoubleChange}: Props) => {
  const disabledSides = listSide ? getDisabledTooltipOptions(listSide) : [];

  return (
    <View style={styles.row}>
      {icon !== undefined && <ItemIcon size={35} source={icon} style={styles.icon} />}
      {OPTIONS.map(option => {
        const isDisabled = disabledSides.includes(option.side);
        const isChosen = option.side === side && !isDisabled;
        return (
          <View key={option.side} style={styles.option}>
            <CheckboxButton
              checked={isChosen}
              contentStyle={styles.content}
              disabled={isDisabled}
              onPress={() => {
                if (!isChosen) onSideChange(option.side);
              }}
              role="radio"
              title={option.title}
            />
          </View>
        );
      })}
      <View style={styles.separator} />
      <View style={styles.double}>
        <CheckboxButton
          checked={isDouble}
          contentStyle={styles.content}
          disabled={!canDouble}
          onPress={onDoubleChange}
          role="checkbox"
          title={DOUBLE_OPTION.title}
        />
      </View>
    </View>
  );
};

// All of them fit into the narrowest window.
const GAP = IS_SMALL_WINDOW ? 5 : 10;

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center'},
  icon: {marginRight: IS_SMALL_DEVICE || IS_SMALL_WINDOW ? 5 : 15},
  option: {flexGrow: 1, marginRight: GAP},
  double: {minWidth: 34},
  content: {justifyContent: 'center', paddingHorizontal: 4},
  separator: {alignSelf: 'stretch', width: 3, marginRight: GAP, backgroundColor: colors.dustyGray},
});
