import {StyleSheet, View} from 'react-native';

import {BADGE_ICON_SIZE, badgeTypeIcon, badgeTypeText} from './tags';

/** A product's food types as a row of icons. An unknown type leaves its place empty. */
export const NutritionalTags = ({tags = []}: {tags?: readonly string[]}) => (
  <View style={styles.row}>
    {tags.map(tag => {
      const TagIcon = badgeTypeIcon(tag);
      return TagIcon ? (
        <View accessible aria-label={badgeTypeText(tag)} key={tag} role="img" style={styles.place}>
          <TagIcon size={BADGE_ICON_SIZE} />
        </View>
      ) : (
        <View key={tag} style={styles.place} />
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center'},
  place: {width: BADGE_ICON_SIZE, height: BADGE_ICON_SIZE, marginLeft: 5},
});
