import {StyleSheet, View} from 'react-native';

import {CustomText} from '@/app/components/CustomText';
import {Text} from '@/app/components/Text';
import {strings} from '@/app/screens/Home/screens/Menu/texts';
import {changeColorOpacity, colors, scale, typography} from '@/app/styles';
import {useFlag} from '@/app/useFlag';
import type {Promotion} from '@/store/offer/types';
import {shouldShowRebranding} from '@/store/settings/flags';
import Star from '@drawings/ic_star.svg';

import {type CardQuantity, ItemQuantityBadge} from '../ItemQuantityBadge';
import {largeCardStyles} from '../LargeCard';
import {MenuCardImage} from '../MenuCardImage';
import {MenuCartItems} from '../MenuCartItems';
import {ProductButton} from '../ProductButton';

import {type LevelLook, offerItemByLoyaltyVariants} from './levels';

interface Props {
  item: Promotion;
  /** The level that the offer is reserved for. */
  level: number;
  isLocked: boolean;
  buttonTitle: string;
  buttonPrice: string;
  quantity: CardQuantity;
  handleAddOffer: () => void;
}

const descriptionProps = {numberOfLines: 4};

const LevelBadge = ({color, asset: Badge, levelText}: LevelLook) => (
  <View style={styles.level}>
    <Badge size={scale(28)} style={styles.levelIcon} />
    <View style={[styles.levelLabel, {backgroundColor: color}]}>
      <Text style={typography.primaryButtonTextFont}>{`${strings.EXCLUSIVE()} ${levelText()}`.toUpperCase()}</Text>
    </View>
  </View>
);

export const LoyaltyOfferCard = ({
  item,
  level,
  isLocked,
  buttonTitle,
  buttonPrice,
  quantity,
  handleAddOffer,
}: Props) => {
  const {name, description, pictures, loyaltyMultiplier} = item;
  const isRebranded = useFlag(shouldShowRebranding);
  const isSelected = quantity !== 0;
  const look = offerItemByLoyaltyVariants[level];
  const border = [isSelected && largeCardStyles.selected, isRebranded && look && {borderColor: look.color}];
  const stars = Array.from({length: level}, (_, index) => (
    <Star key={index} color={colors.white} style={styles.star} />
  ));

  return (
    <View style={[largeCardStyles.card, !isRebranded && styles.classic, !isLocked && border]}>
      <MenuCardImage
        isBlurred={isLocked}
        isSelected={isSelected}
        // The level's badge takes the place of the multiplier's tag.
        multiplier={isLocked && look ? undefined : loyaltyMultiplier}
        pictures={pictures}
        onPress={isLocked ? undefined : handleAddOffer}
      >
        {isLocked && <View style={styles.veil}>{look && <LevelBadge {...look} />}</View>}
      </MenuCardImage>
      <View style={isRebranded && largeCardStyles.content}>
        <View style={styles.texts}>
          <CustomText subtitle borderless>
            {name}
          </CustomText>
          <CustomText secondary borderless style={styles.description} textProps={descriptionProps}>
            {description}
          </CustomText>
        </View>
        <ProductButton
          accessibilityLabel={`${name}, ${buttonTitle} ${buttonPrice}`}
          containerStyle={isLocked ? styles.lockedButton : look && {backgroundColor: look.color}}
          isDisabled={isLocked}
          price={buttonPrice}
          renderCustomIcon={level > 0 && stars}
          title={buttonTitle}
          withReflex={!isLocked}
          onPress={handleAddOffer}
        />
        {isSelected && <MenuCartItems offer={item} style={styles.lines} />}
        {isSelected && <ItemQuantityBadge quantity={quantity} textStyle={styles.quantity} />}
      </View>
    </View>
  );
};

const styles = StyleSheet.create({
  classic: {padding: 16},
  veil: {...StyleSheet.absoluteFill, padding: 4, backgroundColor: changeColorOpacity(colors.white, 0.3)},
  level: {flexDirection: 'row', alignItems: 'center'},
  levelIcon: {zIndex: 1},
  levelLabel: {
    justifyContent: 'center',
    height: 24,
    marginLeft: -14,
    paddingLeft: 20,
    paddingRight: 12,
    borderTopRightRadius: 12,
    borderBottomRightRadius: 12,
  },
  // Leaves room for the counter.
  texts: {marginBottom: 16, paddingRight: 32},
  description: {marginTop: 4},
  star: {marginRight: 2},
  lockedButton: {backgroundColor: colors.alto},
  lines: {marginTop: 16},
  quantity: {color: colors.oceanGreen},
});
