import type {ComponentType} from 'react';
import {StyleSheet, View} from 'react-native';

import {Text} from '@/app/components/Text';
import {Touchable} from '@/app/components/Touchable';
import {lazyComponent} from '@/app/components/lazyComponent';
import {ItemTag} from '@/app/screens/Home/screens/Menu/components/ItemTag';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {colors, scale} from '@/app/styles';
import {useSelector} from '@/app/useSelector';
import {freeExtraBenefitSelector} from '@/store/loyalties/selectors';
import {shouldShowLoyalty} from '@/store/settings/flags';
import {isRealPizza, productCategories} from '@/utils/products';
import Stars from '@drawings/ic_stars.svg';

interface Props {
  title: string;
  identifier: string;
  /** Of the section's first product. */
  category?: string;
  onCreatePizza: () => void;
  onCreatePizzaByHalves: () => void;
}

interface BannerProps {
  title: string;
  color: string;
  illustration: ComponentType;
  onPress: () => void;
}

const IllustrationSpace = () => <View style={styles.illustration} />;
const CreatePizza = lazyComponent(() => import('@drawings/cyop_banner.svg'), IllustrationSpace);
const HalfPizza = lazyComponent(() => import('@drawings/half_pizza_banner.svg'), IllustrationSpace);

/** So that the pizzas open with their banners' illustrations. */
export const preloadIllustrations = () => {
  CreatePizza.preload();
  HalfPizza.preload();
};

const headingProps = {role: 'heading'} as const;

const Banner = ({title, color, illustration: Illustration, onPress}: BannerProps) => (
  <Touchable style={[styles.banner, {backgroundColor: color}]} onPress={onPress}>
    <Text mLabel white style={styles.bannerTitle}>
      {title}
    </Text>
    <Illustration />
  </Touchable>
);

export const MenuSectionHeader = ({title, identifier, category, onCreatePizza, onCreatePizzaByHalves}: Props) => {
  const hasFreeExtra = useSelector(
    state =>
      identifier === productCategories.EXTRA &&
      shouldShowLoyalty() &&
      freeExtraBenefitSelector(state).products.length > 0,
  );

  return (
    <View>
      {!!title && (
        <View style={styles.titleRow}>
          <Text lHeading grey500 textProps={headingProps}>
            {title}
          </Text>
          {hasFreeExtra && (
            <ItemTag
              tagDanger
              icon={<Stars color={colors.tagDangerTextColor} size={scale(12)} style={styles.stars} />}
              tagStyle={styles.tag}
              text={strings.CHOOSE_ONE_FREE()}
            />
          )}
        </View>
      )}
      {isRealPizza(category) && (
        <View style={styles.banners}>
          <Banner
            color={colors.basil500}
            illustration={CreatePizza}
            title={strings.CREATE_YOUR_PIZZA()}
            onPress={onCreatePizza}
          />
          <Banner
            color={colors.sauce500}
            illustration={HalfPizza}
            title={strings.CREATE_HALF_PIZZA()}
            onPress={onCreatePizzaByHalves}
          />
        </View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  titleRow: {flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 10, marginTop: 10},
  tag: {alignSelf: 'center', marginBottom: 0},
  stars: {marginRight: 8},
  banners: {gap: 10, marginVertical: 10},
  banner: {flexDirection: 'row', alignItems: 'center', height: 80, overflow: 'hidden', borderRadius: 8},
  bannerTitle: {flex: 1, paddingLeft: 16},
  illustration: {width: 160, height: 80},
});
