import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {colors} from '@/app/styles';
import {BADGE_ICON_SIZE, badgeTypeIcon} from '@/app/v3/components/NutritionalTags/tags';

import {strings} from './texts';

const TAGS: Partial<Record<string, () => string>> = {
  mild: strings.MILD,
  spicy: strings.SPICY,
  hot: strings.HOT,
  vegetarian: strings.VEGETARIAN,
  vegan: strings.VEGAN,
};

/** A product's food types as chips. An unknown type is left out. */
export const FoodTags = ({tags = []}: {tags?: readonly string[]}) => (
  <View style={styles.row}>
    {tags.map(tag => {
      const TagIcon = badgeTypeIcon(tag);
      return (
        TagIcon && (
          <View key={tag} style={styles.chip}>
            <TagIcon size={BADGE_ICON_SIZE} />
            <CustomText disclaimer doveGray>
              {TAGS[tag]?.()}
            </CustomText>
          </View>
        )
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 6},
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 12,
    backgroundColor: colors.wildSand,
  },
});
