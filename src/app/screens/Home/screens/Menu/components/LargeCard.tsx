import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {colors} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import {shouldShowRebranding} from '@/store/settings/flags';

import {type CardQuantity, ItemQuantityBadge} from './ItemQuantityBadge';

interface Props {
  image: ReactNode;
  quantity: CardQuantity;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** The frame of a card with its image on top. Selecting it changes neither its size nor where its content is. */
export const LargeCard = ({image, quantity, style, children}: Props) => {
  const isRebranded = useFlag(shouldShowRebranding);
  const isSelected = quantity !== 0;
  const classic = isSelected ? styles.classicSelected : styles.classic;

  return (
    <View style={[largeCardStyles.card, isSelected && largeCardStyles.selected, !isRebranded && classic, style]}>
      {image}
      <View style={isRebranded && largeCardStyles.content}>{children}</View>
      {isSelected && (
        <ItemQuantityBadge
          containerStyle={!isRebranded && styles.roundBadge}
          quantity={quantity}
          textStyle={!isRebranded && styles.roundBadgeText}
        />
      )}
    </View>
  );
};

export const largeCardStyles = StyleSheet.create({
  card: {
    marginVertical: 8,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  selected: {borderColor: colors.success500},
  content: {flexGrow: 1, paddingHorizontal: 16, paddingBottom: 16},
});

const styles = StyleSheet.create({
  classic: {padding: 16},
  classicSelected: {padding: 15, borderWidth: 2},
  roundBadge: {
    top: -13,
    right: -10,
    borderWidth: 2,
    borderColor: colors.white,
    borderRadius: 14,
    backgroundColor: colors.success500,
  },
  roundBadgeText: {fontSize: 13, color: colors.white},
});
