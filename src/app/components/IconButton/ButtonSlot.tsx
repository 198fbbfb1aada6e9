import {isValidElement, type ReactNode} from 'react';
import {type StyleProp, type TextStyle, View, type ViewStyle} from 'react-native';

import {Icon} from '@/app/components/Icon';
import type {IconName} from '@/config/icons';

import {Text} from '../Text';

interface Props {
  iconName?: IconName;
  content?: ReactNode;
  textStyle?: StyleProp<TextStyle>;
  style?: StyleProp<ViewStyle>;
}

/** A place in a button for a glyph, a text or one element; without any of them it takes no room. */
export const ButtonSlot = ({iconName, content, textStyle, style}: Props) => {
  if (iconName) {
    return (
      <View aria-hidden style={style}>
        <Icon name={iconName} style={textStyle} />
      </View>
    );
  }
  if (typeof content === 'string') {
    return (
      <View style={style}>
        <Text style={textStyle}>{content}</Text>
      </View>
    );
  }
  return isValidElement(content) ? <View style={style}>{content}</View> : null;
};
