import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens, typography} from '@/app/styles';
import {useWindowWidth} from '@/app/useWindowWidth';
import {sizeImage} from '@/utils/products';

import {describeProduct, getRedeemLabel, type ProductCardProps} from '../rewards';
import {strings} from '../texts';

const MIN_WIDTH = 250;
const WINDOW_PART = 2 / 3;

export const CARD_MARGIN = 8;

const STAR_SIZE = 14;
const TWO_LINES = {numberOfLines: 2};

export const useCardWidth = () => Math.max(MIN_WIDTH, useWindowWidth() * WINDOW_PART);

/** A product that points can buy, as a card of the horizontal strip. */
export const LoyaltyLevelProductCard = memo(function LoyaltyLevelProductCard({
  product,
  disabled,
  onRedeemProduct,
}: ProductCardProps) {
  const width = useCardWidth();
  const {name, variantName, description} = describeProduct(product);

  return (
    <View style={[styles.card, {width}]}>
      <View>
        <LoadableImage pictures={product.pictures} sizeImage={sizeImage.SMALL} style={styles.picture} thumbnail />
        <Text sHeading>{name}</Text>
        {!!variantName && <Text style={typography.loyaltyItemCardSubtitle}>{variantName}</Text>}
        {!!description && (
          <Text style={typography.loyaltyItemCardDescription} textProps={TWO_LINES}>
            {description}
          </Text>
        )}
      </View>
      <IconButton
        accessibilityLabel={getRedeemLabel(product)}
        disabled={disabled}
        onPress={() => onRedeemProduct(product)}
        rightContent={
          <View style={styles.price}>
            <Icon color={colors.white} name="star" size={STAR_SIZE} />
            <Text xxsLabel white>{`${product.points} ${strings.POINTS_ABBREVIATION()}`}</Text>
          </View>
        }
        small
        primary
        title={strings.REDEEM().toUpperCase()}
      />
    </View>
  );
});

const {SPACING_XXS, SPACING_XS} = spacingTokens;

const styles = StyleSheet.create({
  card: {
    justifyContent: 'space-between',
    gap: SPACING_XS,
    margin: CARD_MARGIN,
    padding: 8,
    borderWidth: 1,
    borderColor: colors.lightGray,
    borderRadius: 4,
    backgroundColor: colors.white,
  },
  picture: {height: 90, marginBottom: SPACING_XS, borderRadius: 4},
  price: {flexDirection: 'row', alignItems: 'center', gap: SPACING_XXS},
});
