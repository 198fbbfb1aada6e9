import type {ReactNode} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';
import {NutritionalTags} from '@/app/v3/components/NutritionalTags';
import Stars from '@drawings/ic_stars.svg';

import {ItemTag} from '../ItemTag';

interface Props {
  /** The product's name. */
  children: ReactNode;
  foodType?: string[];
  discountText?: string;
  starsSize?: number;
  isUnavailable?: boolean;
}

/** A product's name with its icons. The discount moves to a line of its own when it doesn't fit beside them. */
export const TitleRow = ({children, foodType, discountText, starsSize = 14, isUnavailable}: Props) => (
  <View style={styles.row}>
    <View style={styles.name}>
      {children}
      {!!foodType?.length && <NutritionalTags tags={foodType} />}
      {isUnavailable && <Icon color={colors.grey300} name="ban" size={20} style={styles.ban} />}
    </View>
    {!!discountText && (
      <ItemTag
        tagDanger
        icon={<Stars color={colors.tagDangerTextColor} size={starsSize} style={styles.stars} />}
        tagStyle={styles.tag}
        text={discountText}
      />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 2},
  name: {flexDirection: 'row', alignItems: 'center', maxWidth: '100%'},
  ban: {marginLeft: 5},
  stars: {marginRight: 4},
  tag: {alignSelf: 'center', marginRight: 0, marginBottom: 0, paddingHorizontal: 6},
});
