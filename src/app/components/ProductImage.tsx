import {LinearGradient} from 'expo-linear-gradient';
import {StyleSheet, View} from 'react-native';

import {strings} from '@/app/screens/Home/screens/Menu/components/MenuItemDetails/components/MenuItemDescription/components/NutritionalInfoButton/texts';
import {colors, typography} from '@/app/styles';
import {NutritionalBadge} from '@/app/v3/components/NutritionalBadge';
import {IS_SMALL_DEVICE, WINDOW_WIDTH} from '@/config/device';
import type {NutritionalInfo} from '@/store/menu/types';
import type {DrawingComponent, RemoteSource} from '@/utils/models';
import Flame from '@drawings/ic_flame.svg';
import Portions from '@drawings/icon-pizza.svg';

import {LoadableImage} from './LoadableImage';
import {Text} from './Text';

// Flatter on a short screen, to leave room for the options below.
const ASPECT_RATIO = IS_SMALL_DEVICE ? 1.7 : 1.25;

// The caption takes up more of the flatter image, and needs its shade to be legible.
const SHADE_START = IS_SMALL_DEVICE ? 0.2 : colors.gradientLocation1;

/** On a card as wide as the window. */
export const PRODUCT_IMAGE_HEIGHT = WINDOW_WIDTH / ASPECT_RATIO;

const Figure = ({icon: FigureIcon, text}: {icon: DrawingComponent; text: string}) => (
  <View style={styles.figure}>
    <FigureIcon color={colors.white} size={20} />
    <Text style={typography.modalNutritionalInfo}>{text}</Text>
  </View>
);

const Figures = ({calories, portions}: NutritionalInfo) => (
  <View style={styles.figures}>
    {!!calories && (
      <Figure icon={Flame} text={`${calories} ${strings.SHORT_CALORIES()}${strings.SHORT_PER_PORTION()}`} />
    )}
    {!!portions && portions !== '0' && <Figure icon={Portions} text={`${portions} ${strings.PORTIONS()}`} />}
  </View>
);

interface Props {
  image: RemoteSource | null;
  title: string;
  nutritionalInfo?: NutritionalInfo | null;
  foodType?: string;
}

/** A product's image with its name and nutrition figures over the lower edge. */
export const ProductImage = ({image, title, nutritionalInfo, foodType}: Props) => (
  <View style={styles.frame}>
    <LoadableImage resizeMode="contain" source={image ?? undefined} style={StyleSheet.absoluteFill} />
    <LinearGradient
      colors={[colors.transparentBlack, colors.darkGray]}
      locations={[SHADE_START, colors.gradientLocation2]}
      style={StyleSheet.absoluteFill}
    />
    <View style={styles.caption}>
      <View style={styles.titleRow}>
        <Text style={styles.title} textProps={{role: 'heading'}}>
          {title}
        </Text>
        {!!foodType && <NutritionalBadge tag={foodType} />}
      </View>
      {nutritionalInfo && <Figures {...nutritionalInfo} />}
    </View>
  </View>
);

const styles = StyleSheet.create({
  frame: {
    width: '100%',
    aspectRatio: ASPECT_RATIO,
    justifyContent: 'flex-end',
    borderRadius: 10,
    overflow: 'hidden',
    backgroundColor: colors.basil100,
  },
  caption: {paddingHorizontal: 20, paddingBottom: 10},
  titleRow: {flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between'},
  title: {...typography.modalTitleHeader, flexShrink: 1, marginRight: 5},
  figures: {flexDirection: 'row', flexWrap: 'wrap', columnGap: 15, marginTop: 4},
  figure: {flexDirection: 'row', alignItems: 'center', gap: 5},
});
