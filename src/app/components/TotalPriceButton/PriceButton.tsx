import {createContext, useContext} from 'react';
import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {colors, typography} from '@/app/styles';

import {IconButton} from '../IconButton';
import {Text} from '../Text';

export interface PriceButtonProps {
  title: string;
  onPress: () => void;
  busy?: boolean;
  showTextLoading?: boolean;
  isTransitioning: boolean;
  disabled?: boolean;
  hidePrice?: boolean;
  hideDelta?: boolean;
  quantity?: number;
  /** Smaller type, for a button that shares a narrow row. */
  compact?: boolean;
  style?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
}

/** The amount as it's shown. It changes at each step of a count, when nothing but its text should re-render. */
export const ShownPrice = createContext('');
const Price = () => useContext(ShownPrice);

export const PriceButton = ({
  title,
  onPress,
  busy,
  showTextLoading,
  isTransitioning,
  disabled,
  hidePrice,
  hideDelta,
  quantity,
  compact,
  style,
  titleStyle,
}: PriceButtonProps) => (
  <IconButton
    large
    primary
    left={!quantity}
    title={title}
    contentStyle={styles.title}
    textStyle={[compact && styles.compact, titleStyle]}
    leftContent={
      typeof quantity === 'number' ? (
        <View style={styles.quantity}>
          <Text xsLabel primary>
            {quantity}
          </Text>
        </View>
      ) : undefined
    }
    rightContent={
      hideDelta ? undefined : (
        <Text sLabel secondary style={compact && styles.compact}>
          <Price />
        </Text>
      )
    }
    disabled={Boolean(disabled || isTransitioning)}
    busy={Boolean(busy || hidePrice || showTextLoading)}
    loading={Boolean(hidePrice || showTextLoading)}
    style={style}
    onPress={onPress}
  />
);

const styles = StyleSheet.create({
  title: {flex: 1},
  compact: {fontSize: typography.xsLabel.fontSize},
  quantity: {
    minWidth: 19,
    height: 19,
    borderRadius: 30,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.white,
  },
});
