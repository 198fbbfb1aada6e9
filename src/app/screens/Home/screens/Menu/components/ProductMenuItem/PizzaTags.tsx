import {StyleSheet} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {colors} from '@/app/styles';
import {NutritionalTags} from '@/app/v3/components/NutritionalTags';
import Stars from '@drawings/ic_stars.svg';

import {ItemTag} from '../ItemTag';

interface Props {
  foodType?: string[];
  discountText?: string;
  starsSize: number;
  isUnavailable: boolean;
}

/** What follows a pizza's name in the title row. */
export const PizzaTags = ({foodType, discountText, starsSize, isUnavailable}: Props) => (
  <>
    {!!foodType?.length && <NutritionalTags tags={foodType} />}
    {!!discountText && (
      <ItemTag
        tagDanger
        icon={<Stars color={colors.tagDangerTextColor} size={starsSize} style={styles.stars} />}
        tagStyle={styles.tag}
        text={discountText}
      />
    )}
    {isUnavailable && <Icon color={colors.grey300} name="ban" size={20} />}
  </>
);

const styles = StyleSheet.create({
  stars: {marginRight: 4},
  tag: {alignSelf: 'center', marginRight: 0, marginBottom: 0, paddingHorizontal: 8},
});
