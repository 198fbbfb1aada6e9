import {StyleSheet, View} from 'react-native';

import {Picture} from '@/app/components/Picture';
import {Text} from '@/app/components/Text';
import {colors, typography} from '@/app/styles';

import {BADGE_ICON_SIZE, badgeTypeIcon, badgeTypeText, nutritionalBadgeTextColor} from '../NutritionalTags/tags';

/** One food type with its name, on a white pill. */
export const NutritionalBadge = ({tag}: {tag: string}) => (
  <View style={styles.pill}>
    <Picture source={badgeTypeIcon(tag)} style={styles.icon} />
    <Text style={[styles.text, {color: nutritionalBadgeTextColor(tag)}]}>{badgeTypeText(tag)}</Text>
  </View>
);

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 16,
    backgroundColor: colors.white,
  },
  icon: {width: BADGE_ICON_SIZE, height: BADGE_ICON_SIZE},
  text: {...typography.NutritionalBadgeText, marginLeft: 4},
});
