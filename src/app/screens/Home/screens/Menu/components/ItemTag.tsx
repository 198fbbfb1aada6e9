import type {ReactNode} from 'react';
import {type StyleProp, StyleSheet, View, type ViewStyle} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors, typography} from '@/app/styles';

interface Props {
  icon?: ReactNode;
  text?: string;
  tagStyle?: StyleProp<ViewStyle>;
  tagDanger?: boolean;
  tagSuccess?: boolean;
}

export const ItemTag = ({icon, text = '', tagStyle, tagDanger, tagSuccess}: Props) => (
  <View style={[styles.tag, tagDanger && styles.tagDanger, tagSuccess && styles.tagSuccess, tagStyle]}>
    {icon}
    <CustomText style={[styles.text, tagDanger && styles.tagDangerColor, tagSuccess && styles.tagSuccessColor]}>
      {text}
    </CustomText>
  </View>
);

const styles = StyleSheet.create({
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    maxWidth: '100%',
    minHeight: 26,
    marginRight: 4,
    marginBottom: 4,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.doveGray,
    borderRadius: 100,
  },
  text: {...typography.tagFont, flexShrink: 1, lineHeight: 14},
  tagDanger: {borderColor: colors.tagDangerBGColor, backgroundColor: colors.tagDangerBGColor},
  tagDangerColor: {color: colors.tagDangerTextColor},
  tagSuccess: {borderColor: colors.oceanGreenLight, backgroundColor: colors.oceanGreenLight},
  tagSuccessColor: {color: colors.oceanGreen},
});
