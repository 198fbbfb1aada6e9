import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {isDelivery, LATER} from '@/store/delivery/methods';
import type {DispatchMethod} from '@/store/delivery/types';
import {isPaidAhead} from '@/store/payment/selection';

import {strings} from '../texts';

import {OrderTimeOption} from './OrderTimeOption';
import {useOrderFutureSelection} from './useOrderFutureSelection';

interface Props {
  isOpenStore: boolean;
  /** The store takes orders for later. */
  canSchedule: boolean;
  method: DispatchMethod | null;
  /** Shown beside "now". */
  deliveryWaitTime?: string;
  /** Shown under "later" while that is selected. */
  timeLabel: string;
  onChooseTime: () => void;
}

export const OrderTimeOptions = memo(function OrderTimeOptions({isOpenStore, canSchedule, method, ...texts}: Props) {
  const {deliveryWaitTime, timeLabel, onChooseTime} = texts;
  const {offered, selected, handleSelected} = useOrderFutureSelection(isOpenStore, canSchedule);
  // A card without a choice says enough.
  if (!isDelivery(method) && !canSchedule) return null;

  return (
    <View role="radiogroup" style={styles.options}>
      {offered.map(option => {
        const isSelected = option.id === selected.id;
        return (
          <OrderTimeOption
            chooseTime={option.id === LATER && isSelected ? {label: timeLabel, onPress: onChooseTime} : undefined}
            deliveryWaitTime={option.id === LATER ? undefined : deliveryWaitTime}
            key={option.id}
            label={option.label}
            onPress={() => handleSelected(option)}
            selected={isSelected}
          />
        );
      })}
      {selected.id === LATER && isPaidAhead(method, true) && (
        <View style={styles.warning}>
          <Icon color={colors.warning800} name="warning-outline" size={16} />
          <Text xxsBody grey400 style={styles.warningText}>
            {strings.WARNING_TEXT()}
          </Text>
        </View>
      )}
    </View>
  );
});

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  options: {gap: SPACING_XS},
  warning: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
  warningText: {flexShrink: 1},
});
