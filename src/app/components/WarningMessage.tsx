import {type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle} from 'react-native';

import {colors, spacingTokens} from '@/app/styles';
import type {IconName} from '@/config/icons';

import {Announcement} from './Announcement';
import {Icon} from './Icon';
import {Text} from './Text';

interface Props {
  message?: string;
  iconProps?: {name: IconName; size: number; color: string};
  contentStyles?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
}

/** A framed warning; renders nothing without a message. */
export const WarningMessage = ({message, iconProps, contentStyles, textStyle}: Props) =>
  message ? (
    <View role="alert" style={[styles.frame, contentStyles]}>
      <Announcement>{message}</Announcement>
      {iconProps && <Icon {...iconProps} />}
      <Text xxsBody garlic900 style={[styles.text, textStyle]}>
        {message}
      </Text>
    </View>
  ) : null;

const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: spacingTokens.SPACING_XS,
    padding: spacingTokens.SPACING_SM,
    backgroundColor: colors.garlic50,
    borderWidth: 1,
    borderColor: colors.garlic200,
    borderRadius: 4,
  },
  text: {flexShrink: 1},
});
