import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {verticalScale} from '@/app/styles';
import {NutritionalTags} from '@/app/v3/components/NutritionalTags';

import {Text} from './Text';

/** A product's name and food types, as the title of a card. */
export const ItemTitleWithTags = memo(({title, tags}: {title: string; tags?: readonly string[]}) => (
  <View style={styles.row}>
    <Text mHeading>{title}</Text>
    {!!tags?.length && <NutritionalTags tags={tags} />}
  </View>
));
ItemTitleWithTags.displayName = 'ItemTitleWithTags';

const styles = StyleSheet.create({
  row: {flexDirection: 'row', alignItems: 'center', justifyContent: 'center', marginBottom: verticalScale(12)},
});
