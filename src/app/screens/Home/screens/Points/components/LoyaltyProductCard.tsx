import {memo} from 'react';
import {StyleSheet, View} from 'react-native';

import {Icon} from '@/app/components/Icon';
import {IconButton} from '@/app/components/IconButton';
import {LoadableImage} from '@/app/components/LoadableImage';
import {Text} from '@/app/components/Text';
import {colors, spacingTokens} from '@/app/styles';
import {sizeImage} from '@/utils/products';

import {describeProduct, getRedeemLabel, type ProductCardProps} from '../rewards';
import {strings} from '../texts';

const PICTURE_SIZE = 60;
const STAR_SIZE = 14;

/** A product that points can buy, as a row of the list. */
export const LoyaltyProductCard = memo(function LoyaltyProductCard({
  product,
  disabled,
  onRedeemProduct,
}: ProductCardProps) {
  const {name, variantName, description} = describeProduct(product);
  const color = disabled ? colors.grey300 : colors.oceanGreen;

  return (
    <View style={styles.card}>
      <View style={styles.row}>
        <LoadableImage
          isCompactCard
          pictures={product.pictures}
          sizeImage={sizeImage.SMALL}
          style={[styles.picture, disabled && styles.dimmed]}
          thumbnail
        />
        <View style={styles.texts}>
          <View style={styles.heading}>
            <Text sHeading style={[styles.name, disabled && styles.dimmed]}>
              {name}
            </Text>
            <Icon color={color} name="star" size={STAR_SIZE} style={styles.star} />
            <Text xsBodyBold style={{color}}>
              {product.points}
            </Text>
          </View>
          {!!variantName && (
            <Text xsBody style={disabled && styles.dimmed}>
              {variantName}
            </Text>
          )}
          {!!description && (
            <Text xxsBody style={disabled && styles.dimmed}>
              {description}
            </Text>
          )}
        </View>
      </View>
      <IconButton
        accessibilityLabel={getRedeemLabel(product)}
        disabled={disabled}
        onPress={() => onRedeemProduct({...product, name, variantName, description})}
        small
        primary
        style={styles.redeem}
        title={strings.REDEEM()}
      />
    </View>
  );
});

const {SPACING_XXS, SPACING_XS, SPACING_SM, SPACING_MD} = spacingTokens;

const styles = StyleSheet.create({
  card: {gap: SPACING_XS, paddingVertical: SPACING_MD},
  row: {flexDirection: 'row', gap: SPACING_SM},
  picture: {width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: PICTURE_SIZE / 2},
  texts: {flex: 1},
  heading: {flexDirection: 'row', alignItems: 'center'},
  name: {flex: 1},
  star: {marginLeft: SPACING_XS, marginRight: SPACING_XXS},
  dimmed: {opacity: 0.5},
  redeem: {alignSelf: 'flex-end'},
});
