import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {Text} from '@/app/components/Text';
import {accessibleNames} from '@/app/components/accessibleNames';
import {colors} from '@/app/styles';

export type CardQuantity = number | '+9';

interface Props {
  quantity: CardQuantity;
  containerStyle?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** How many units the cart holds, in the top right corner of its parent. */
export const ItemQuantityBadge = ({quantity, containerStyle, textStyle}: Props) => (
  <View
    accessible
    aria-label={`${accessibleNames.inCart}: ${quantity}`}
    role="img"
    style={[styles.badge, containerStyle]}
  >
    <Text xxsBodyBold style={[styles.text, textStyle]}>
      {quantity}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 4,
    right: 4,
    alignItems: 'center',
    justifyContent: 'center',
    width: 28,
    height: 28,
    borderRadius: 4,
    backgroundColor: colors.pepperoncini500,
    pointerEvents: 'none',
  },
  text: {fontSize: 16, lineHeight: 20, color: colors.basil500},
});
