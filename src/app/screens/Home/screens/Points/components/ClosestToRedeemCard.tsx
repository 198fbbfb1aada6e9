import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {LoadableImage} from '@/app/components/LoadableImage';
import {ProgressArc} from '@/app/components/ProgressArc';
import {Separator} from '@/app/components/Separator';
import {colors, spacingTokens} from '@/app/styles';
import type {Loyalty} from '@/store/loyalties/types';
import {sizeImage} from '@/utils/products';

import {describeProduct} from '../rewards';
import {strings} from '../texts';
import {useAnimatedPoints} from '../useAnimatedPoints';

/** An open ring with its gap at the bottom. */
const RING = {size: 120, stroke: 10, start: 210, sweep: 300, color: colors.oceanGreen, track: colors.alto};
const PICTURE_SIZE = 60;

interface Props {
  product: Loyalty;
  userPoints: number;
}

const RemainingPoints = ({product: {points}, userPoints}: Props) => {
  const remainingPoints = Math.max(0, points - useAnimatedPoints(userPoints));
  return (
    <CustomText center secondary>
      {remainingPoints > 0 ? strings.REMAINING_POINTS(remainingPoints) : strings.READY_TO_REDEEM()}
    </CustomText>
  );
};

/** The product that the customer can afford next, and how far they have come. */
export const ClosestToRedeemCard = ({product, userPoints}: Props) => (
  <View style={styles.card}>
    <View style={styles.ring}>
      <ProgressArc {...RING} fill={userPoints / product.points} />
      <LoadableImage
        key={product.id}
        isCompactCard
        pictures={product.pictures}
        sizeImage={sizeImage.SMALL}
        style={styles.picture}
        thumbnail
      />
    </View>
    <CustomText center subtitle>
      {describeProduct(product).name}
    </CustomText>
    <RemainingPoints product={product} userPoints={userPoints} />
    <Separator style={styles.separator} />
  </View>
);

const {SPACING_XXS, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {alignItems: 'center', gap: SPACING_XXS, paddingTop: SPACING_MD},
  ring: {width: RING.size, height: RING.size, alignItems: 'center', justifyContent: 'center'},
  picture: {
    position: 'absolute',
    width: PICTURE_SIZE,
    height: PICTURE_SIZE,
    borderRadius: PICTURE_SIZE / 2,
  },
  separator: {marginTop: SPACING_MD, marginHorizontal: 60},
});
