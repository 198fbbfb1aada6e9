import {type StyleProp, StyleSheet, type TextStyle, type ViewStyle} from 'react-native';

import {activeOpacities} from '@/app/components/CustomButton';
import {Icon} from '@/app/components/Icon';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

const GLYPHS = {plus: 'add', minus: 'remove'} as const;

export interface AmountButtonProps {
  name: keyof typeof GLYPHS;
  accessibilityLabel: string;
  onPress: () => void;
  disabled?: boolean;
  filledButton?: boolean;
  /** Applies to the outlined look only. */
  amountButtonStyle?: StyleProp<ViewStyle>;
  /** Applies to the icon. */
  style?: StyleProp<TextStyle>;
}

export const AmountButton = ({name, filledButton, amountButtonStyle, style, ...props}: AmountButtonProps) => {
  const outline = props.disabled ? colors.dustyGray : colors.oceanGreen;
  const look = filledButton
    ? {backgroundColor: props.disabled ? colors.alto : colors.oceanGreen}
    : [{borderWidth: 1, borderColor: outline}, amountButtonStyle];

  return (
    <Touchable {...props} activeOpacity={activeOpacities.DEFAULT} style={[styles.circle, look]}>
      <Icon color={filledButton ? colors.white : outline} name={GLYPHS[name]} size={16} style={style} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  circle: {width: 32, height: 32, alignItems: 'center', justifyContent: 'center', borderRadius: 16},
});
