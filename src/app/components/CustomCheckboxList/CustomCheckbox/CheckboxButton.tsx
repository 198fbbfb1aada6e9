import type {ReactNode, Ref} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CustomText, type Props as CustomTextProps} from '@/app/components/CustomText';
import type {DrawingComponent} from '@/app/components/Drawing';
import {Touchable} from '@/app/components/Touchable';
import {colors} from '@/app/styles';

interface Props {
  ref?: Ref<View>;
  title: string;
  delta?: string;
  icon?: ReactNode;
  /** Sits on the box's top edge, and is announced after the title. */
  sign?: {Icon: DrawingComponent; name?: string};
  role: 'checkbox' | 'radio';
  checked: boolean;
  disabled?: boolean;
  paused?: boolean;
  onPress: () => void;
  onLongPress?: () => void;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  textProps?: CustomTextProps;
}

export const CheckboxButton = ({
  ref,
  title,
  delta,
  icon,
  sign,
  role,
  checked,
  disabled = false,
  paused = false,
  onPress,
  onLongPress,
  style,
  contentStyle,
  textProps,
}: Props) => (
  <View ref={ref}>
    <Touchable
      accessibilityLabel={sign && [title, delta, sign.name].filter(Boolean).join(', ')}
      accessibilityRole={role}
      aria-checked={checked}
      disabled={disabled || paused}
      onLongPress={onLongPress}
      onPress={onPress}
      style={[styles.box, checked && styles.checked, disabled && styles.disabled, style]}
    >
      <View style={[styles.content, contentStyle]}>
        {icon}
        <View style={styles.texts}>
          <CustomText dividerSmall oceanGreenColor={checked} {...textProps}>
            {title}
          </CustomText>
          {!!delta && (
            <CustomText delta oceanGreenColor={checked}>
              {delta}
            </CustomText>
          )}
        </View>
      </View>
    </Touchable>
    {sign && (
      <View style={styles.sign}>
        <sign.Icon size={SIGN_SIZE} />
      </View>
    )}
  </View>
);

const SIGN_SIZE = 26;
/** Any deeper in the box, the sign would cover a title that has a price below it. */
const SIGN_OVERLAP = 8;

const styles = StyleSheet.create({
  box: {borderWidth: 2, borderRadius: 2, borderColor: colors.alto, backgroundColor: colors.white},
  checked: {borderColor: colors.oceanGreen},
  disabled: {backgroundColor: colors.alto},
  content: {flexDirection: 'row', alignItems: 'center', minHeight: 45, paddingVertical: 3, paddingHorizontal: 10},
  texts: {flexShrink: 1},
  sign: {
    position: 'absolute',
    top: SIGN_OVERLAP - SIGN_SIZE,
    left: 0,
    right: 0,
    alignItems: 'center',
    pointerEvents: 'none',
  },
});
